/*
 * Models one item of a mind map and serves as the base of its kinds, mostly by passing calls on to
 * helper modules for places, tree, links and category members. Attributes are read with `get` and
 * changed through methods that take the entity manager; the plain fields beside them are working
 * state of this object, such as what layouts write. Setters that accept a patch builder hand it
 * on, so several changes can be gathered. Relatives and the mind map are looked up in the
 * manager's collections at each call and are not kept here, so a lookup can come back empty.
 */
import type { ModelOptions } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import type { PatchBuilder } from '../../entities/PatchBuilder'
import type { Point } from '../attributeTypes'
import { readLength } from '../canvas/canvasLimits'
import { edit } from '../itemEdits'
import {
  AttachmentTypes,
  BoxShapes,
  branchFields,
  FriendlyNames,
  type LinkedEntity,
  LinkedEntityTypes,
  type PaperItemAttributes,
  type PaperItemType,
  Types,
} from './branchAttributes'
import { getStateOptions, type StateOptions } from './branchIndicators'
import { getBreadcrumbText, getFormattedBreadcrumbText, type TextSegment } from './branchPath'
import * as positions from './branchPositions'
import * as tree from './branchTree'
import { validPropsNumber, validPropsXY } from './branchValidators'
import * as categoryMembers from './categoryMembers'
import { ItemContentModel } from './ItemContentModel'
import * as linkedEntities from './linkedEntities'
import type { PaperItemCollection } from './PaperItemCollection'
import type { PaperModel } from './PaperModel'
import { paperItemDefaults } from './paperItemDefaults'

type GivenAttributes = Partial<PaperItemAttributes>

/** An item without a kind or a mind map could never be shown, and is refused. */
function requireOwner(given: GivenAttributes | undefined, type: unknown): GivenAttributes {
  if (!given) throw new Error('No properties defined for model')
  // `type` is the default of the class being built, so a NodeModel may omit it while a plain
  // PaperItemModel must be given one.
  if (!given.type && !type) throw new Error(`No type defined for model=${JSON.stringify(given)}`)
  if (!given.paperId) throw new Error(`No paperId defined for model=${JSON.stringify(given)}`)
  return given
}

/** An item of a mind map, with its place there; its kinds are subclasses. */
export class PaperItemModel extends ItemContentModel {
  static readonly Types = Types
  static readonly FriendlyNames = FriendlyNames
  static readonly LinkedEntityTypes = LinkedEntityTypes
  static readonly AttachmentTypes = AttachmentTypes
  static readonly BoxShapes = BoxShapes

  static override readonly entityType = 'PAPER_ITEM'

  static override readonly fields = branchFields

  static override readonly defaultValues: Record<string, unknown> = paperItemDefaults

  /** Makes the outlines that are drawn by chance the same at every drawing. */
  readonly seed = 123456

  /** The place on the canvas, worked out here. */
  absX: number | null = null
  /**
   * Null, like absX, as long as no place has been worked out; readers have to allow for that.
   */
  absY: number | null = null

  /** The place changed here since positions were last sent. */
  localChange = false

  /**
   * Set directly by setHidden, without a patch; it is no attribute and is separate from being
   * folded away.
   */
  hidden = false

  // What layouts write

  /** Folded away under a collapsed ancestor. Not the attribute of the same name. */
  collapsed = false

  /** Its children are folded away by the mind map's own collapsing. */
  autoCollapsed = false

  /** The depth in the drawn tree, negative on the left of the central idea. */
  depth: number | undefined = undefined

  /** It, or something below it, has changed since the last layout. */
  dirty = false

  /** It was cut and waits for being pasted. */
  cut = false

  constructor(attributes?: GivenAttributes, options?: ModelOptions) {
    // `new.target` is the class that `new` was called on, so a subclass's default type counts. The
    // check sits in the argument because `this` does not exist before `super` returns, and a
    // refused item never reaches the base constructor.
    super(requireOwner(attributes, new.target.defaultValues.type), options)
  }

  // What it is

  getType(): PaperItemType {
    return this.get('type')
  }

  isMainIdea(): boolean {
    return this.getType() === Types.mainidea
  }

  isNode(): boolean {
    return this.getType() === Types.node
  }

  getPaperId(): string {
    return this.get('paperId')
  }

  getPaper(entityManager: EntityManager): PaperModel | null {
    // Null, not undefined, when the mind map is not held; getReferencedEntityModel gives undefined
    // instead.
    return entityManager.getCollection('PAPER').get(this.getPaperId()) ?? null
  }

  /** The mind map that the branch stands for. */
  getReferencedEntityModel(entityManager: EntityManager): PaperModel | undefined {
    const referenced = this.get('referencedEntity')
    // Something other than a mind map may be referenced; its id must not be looked up among the
    // maps.
    if (referenced?.type !== 'PAPER') return undefined
    return entityManager.getCollection('PAPER').get(referenced._id)
  }

  /** While a mind map captures ideas, members see only their own and admins see all. */
  canViewInCaptureMode(entityManager: EntityManager): boolean {
    const paper = this.getPaper(entityManager)
    const userId = entityManager.user?.id
    // Outside capture mode everybody passes, inside it the admins do. The rest, and everybody when
    // the mind map is not held, fall through to the next line and pass as the item's creator.
    if (paper && (!paper.get('captureMode') || paper.isUserAdmin(userId ?? ''))) return true
    return this.get('createdBy') === userId
  }

  canEditInCaptureMode(entityManager: EntityManager): boolean {
    // Seeing and editing follow one rule; this concerns capture mode alone and asks for no other
    // permission.
    return this.canViewInCaptureMode(entityManager)
  }

  isHidden(): boolean {
    return this.hidden
  }

  // Size

  getWidth(): number {
    return readLength(this.get('width'))
  }

  getHeight(): number {
    return readLength(this.get('height'))
  }

  /** Every device measures for itself. */
  setWidth(entityManager: EntityManager, width: number): void {
    // `updateLocal` is given no builder, so a width cannot join a caller's patch. A value that
    // fails the check leaves the item unchanged.
    if (validPropsNumber(this, 'width', width)) this.updateLocal(entityManager, 'width', width)
  }

  setHeight(entityManager: EntityManager, height: number): void {
    if (validPropsNumber(this, 'height', height)) this.updateLocal(entityManager, 'height', height)
  }

  getNodeWidth(): string {
    return this.get('nodeWidth')
  }

  /**
   * A named size such as 'auto-h' or 'medium-h', separate from the number that getHeight gives.
   */
  getNodeHeight(): string {
    return this.get('nodeHeight')
  }

  // Place

  getPosition(): Point | null {
    // Relative to the parent. Null means that no place was given, which getX and getY cannot show,
    // since they answer 0 for it as for a real 0.
    return this.get('relative')
  }

  getX(): number {
    return this.get('relative')?.x ?? 0
  }

  getY(): number {
    return this.get('relative')?.y ?? 0
  }

  /** The side of the parent on which it grows. */
  isLeft(): boolean {
    // At x = -200 it is left, at 200 right. At 0, or without a place, both isLeft and isRight are
    // false, so one is not the negation of the other.
    return this.getX() < 0
  }

  isRight(): boolean {
    return this.getX() > 0
  }

  getAbsoluteX(): number | null {
    return this.absX
  }

  getAbsoluteY(): number | null {
    return this.absY
  }

  setPosition(
    entityManager: EntityManager,
    point: Point,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    positions.setPosition(this, entityManager, point, builder)
  }

  setAbsolutePosition(
    entityManager: EntityManager,
    point: Point,
    silent = true,
    recurse = false,
  ): void {
    // The two flags become named options here. By position `silent` comes first, so recursing
    // means passing both.
    positions.setAbsolutePosition(this, entityManager, point, { silent, recurse })
  }

  recalculateAbsolute(entityManager: EntityManager, recurse = false): void {
    positions.recalculateAbsolute(this, entityManager, recurse)
  }

  relativeToAbsolute(entityManager: EntityManager): void {
    positions.relativeToAbsolute(this, entityManager)
  }

  // Tree

  getListPosition(): number | null {
    return this.get('listPosition')
  }

  getCreationIndex(): number | null {
    return this.get('creationIndex')
  }

  getModelById(entityManager: EntityManager, id: string | null): PaperItemModel | undefined {
    return entityManager.getCollection('PAPER_ITEM').get(id)
  }

  getParent(entityManager: EntityManager): PaperItemModel | undefined {
    return this.getModelById(entityManager, this.getParentId())
  }

  getParentModel(entityManager: EntityManager): PaperItemModel | undefined {
    return this.getParent(entityManager)
  }

  getChildModels(entityManager: EntityManager): PaperItemCollection {
    return entityManager.getCollection('PAPER_ITEM').filterByParentId(this.id)
  }

  /** Every held descendant, each before its own children, added to the list. */
  getDescendantModels(entityManager: EntityManager, list: PaperItemModel[] = []): PaperItemModel[] {
    // Appends to the caller's own list and returns that same list, so one list can gather several
    // subtrees. The item itself is not among its descendants. Without a list, a new array is made
    // for the call.
    for (const each of entityManager.getCollection('PAPER_ITEM').getDescendants(this)) {
      list.push(each)
    }
    return list
  }

  isLeaf(entityManager: EntityManager): boolean {
    return entityManager.getCollection('PAPER_ITEM').getChildren(this.id).length === 0
  }

  isMainBranch(entityManager: EntityManager): boolean {
    // The parent must be the central idea itself; an item without a parent to be found answers
    // false.
    return this.getParent(entityManager)?.isMainIdea() ?? false
  }

  calculateDepth(entityManager: EntityManager, signed = false): number {
    // Worked out at each call, while the `depth` field keeps what the last layout wrote.
    return tree.calculateDepth(this, entityManager, signed)
  }

  isCollapsed(): boolean {
    // The attribute says that this item's children are folded away, the field that this item
    // itself is. Of a collapsed branch and its child, the branch has isCollapsed() true, and the
    // child has the field `collapsed` true once a layout has written it.
    return this.get('collapsed')
  }

  setCollapsed(
    entityManager: EntityManager,
    collapsed: boolean,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    tree.setCollapsed(this, entityManager, collapsed, builder)
  }

  /**
   * Gives a count, not the children themselves; hasCollapsedChildren just asks whether it is above
   * 0.
   */
  getCollapsedChildren(entityManager: EntityManager, value: boolean): number {
    return tree.countCollapsedChildren(this, entityManager, value)
  }

  hasCollapsedChildren(entityManager: EntityManager, value: boolean): boolean {
    return this.getCollapsedChildren(entityManager, value) > 0
  }

  getBreadcrumbText(entityManager: EntityManager, withPaper = true): string {
    // The bare name is the imported function; the method would need `this.`, so this does not call
    // itself.
    return getBreadcrumbText(this, entityManager, withPaper)
  }

  getFormattedBreadcrumbText(entityManager: EntityManager, withPaper = true): TextSegment[] {
    return getFormattedBreadcrumbText(this, entityManager, withPaper)
  }

  getStateOptions(entityManager: EntityManager, useAutoCollapsed = false): StateOptions {
    return getStateOptions(this, entityManager, useAutoCollapsed)
  }

  /** Only branches pass their style on. */
  propagateStyling(_entityManager: EntityManager): void {}

  // Links to tasks and to other items

  getLinkedEntities(): LinkedEntity[] {
    // An unset attribute reads as a new empty array, so pushing to the result would not change the
    // item; addLinkedEntity is the way to do that.
    return this.get('linkedEntities') ?? []
  }

  getLinkedEntityIdsByType(type: LinkedEntity['entityType'] | null): string[] {
    return this.getLinkedEntities()
      .filter(({ entityType }) => entityType === type)
      .map(({ entityId }) => entityId)
  }

  getLinkedTaskIds(): string[] {
    return this.getLinkedEntityIdsByType('TASK')
  }

  getLinkedPaperItemIds(): string[] {
    return this.getLinkedEntityIdsByType('PAPER_ITEM')
  }

  getLinksCount(): number {
    // Links to tasks do not count: two tasks and one linked item give 1.
    return this.getLinkedPaperItemIds().length
  }

  addLinkedEntity(
    entityManager: EntityManager,
    entityId: string,
    entityType: LinkedEntity['entityType'],
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    linkedEntities.addLinkedEntity(this, entityManager, { entityId, entityType }, builder)
  }

  removeLinkedEntity(
    entityManager: EntityManager,
    entityId: string,
    entityType: LinkedEntity['entityType'],
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    linkedEntities.removeLinkedEntity(this, entityManager, { entityId, entityType }, builder)
  }

  addTask(
    entityManager: EntityManager,
    taskId: string,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    this.addLinkedEntity(entityManager, taskId, 'TASK', builder)
  }

  removeTask(
    entityManager: EntityManager,
    taskId: string,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    this.removeLinkedEntity(entityManager, taskId, 'TASK', builder)
  }

  addTasks(
    entityManager: EntityManager,
    taskIds: readonly string[],
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    // `edit` hands one builder to the whole loop. Each step must get `patches`, not `builder`: the
    // latter may be undefined, and every task would then be a change of its own.
    edit(this, entityManager, builder, (patches) => {
      for (const id of taskIds) this.addTask(entityManager, id, patches)
    })
  }

  removeTasks(
    entityManager: EntityManager,
    taskIds: readonly string[],
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    edit(this, entityManager, builder, (patches) => {
      for (const id of taskIds) this.removeTask(entityManager, id, patches)
    })
  }

  addLinkedPaperItem(
    entityManager: EntityManager,
    id: string,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    this.addLinkedEntity(entityManager, id, 'PAPER_ITEM', builder)
  }

  removeLinkedPaperItem(
    entityManager: EntityManager,
    id: string,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    this.removeLinkedEntity(entityManager, id, 'PAPER_ITEM', builder)
  }

  // Members of a category

  getCategoryMembers(): string[] {
    return this.get('categoryMembers') ?? []
  }

  addCategoryMember(
    entityManager: EntityManager,
    id: string,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    categoryMembers.addCategoryMember(this, entityManager, id, builder)
  }

  addCategoryMembers(
    entityManager: EntityManager,
    ids: readonly string[],
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    // The members go into one shared builder, as tasks do in addTasks.
    edit(this, entityManager, builder, (patches) => {
      for (const id of ids) this.addCategoryMember(entityManager, id, patches)
    })
  }

  removeCategoryMember(
    entityManager: EntityManager,
    id: string,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    categoryMembers.removeCategoryMember(this, entityManager, id, builder)
  }

  // Promised to other programs. Nothing here calls what follows.

  getFriendlyTypeName(): string {
    return FriendlyNames[this.getType()]
  }

  getImportance(): number {
    return this.get('importance')
  }

  setImportance(
    entityManager: EntityManager,
    value: number,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    this.updateProperty(entityManager, 'importance', value, builder)
  }

  setHidden(isHidden: boolean): void {
    this.hidden = isHidden
  }

  /** Nobody is assigned to an item; code that serves tasks and items alike may ask. */
  getAssignedUserIds(): string[] {
    return []
  }

  getAssignedByUserIds(): string[] {
    return []
  }

  setNodeWidth(
    entityManager: EntityManager,
    width: string,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    this.updateProperty(entityManager, 'nodeWidth', width, builder)
  }

  setNodeHeight(
    entityManager: EntityManager,
    height: string,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    this.updateProperty(entityManager, 'nodeHeight', height, builder)
  }

  getRotation(): number {
    return this.get('rotation')
  }

  setRotation(
    entityManager: EntityManager,
    rotation: number,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    // Checked before the update, so a refused number adds nothing to the caller's builder.
    if (!validPropsNumber(this, 'rotation', rotation)) return
    this.updateProperty(entityManager, 'rotation', rotation, builder)
  }

  getScale(): Point {
    return this.get('scale')
  }

  setScale(
    entityManager: EntityManager,
    scale: Point,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    if (validPropsXY('scale', scale)) this.updateProperty(entityManager, 'scale', scale, builder)
  }

  setZIndex(
    entityManager: EntityManager,
    zindex: number,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    if (!validPropsNumber(this, 'zindex', zindex)) return
    this.updateProperty(entityManager, 'zindex', zindex, builder)
  }

  isLeftAbsolute(): boolean {
    // Compares with the middle of the canvas, where isLeft compares with the parent: a branch can
    // grow to the right of its parent and still lie in the left half. An item not placed yet
    // counts as being at 0.
    return (this.absX ?? 0) < positions.CANVAS_MIDDLE
  }

  setRelative(
    entityManager: EntityManager,
    point: Point,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    if (!validPropsXY('relative', point)) return
    // Writes the attribute alone; absX and absY are not worked out again by this method.
    this.updateProperty(entityManager, 'relative', point, builder)
  }

  flipHorizontal(entityManager: EntityManager, recurse = true): void {
    // Takes the descendants along unless told otherwise; the other methods with `recurse` default
    // to false.
    positions.flipHorizontal(this, entityManager, recurse)
  }

  flipDescendants(entityManager: EntityManager): void {
    positions.flipDescendants(this, entityManager)
  }

  setCreationIndex(
    entityManager: EntityManager,
    value: number,
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    this.updateProperty(entityManager, 'creationIndex', value, builder)
  }

  /** The relationships that begin or end here. */
  getRelationshipModels(entityManager: EntityManager): PaperItemModel[] {
    // Spread into a new array, so sorting or changing the result leaves the collection's list
    // alone. A relationship with both ends here appears once.
    return [...entityManager.getCollection('PAPER_ITEM').filterRelationshipsById(this.id).models]
  }

  getTaskIds(): string[] {
    return this.getLinkedTaskIds()
  }

  getLinkIds(): string[] {
    return this.getLinkedPaperItemIds()
  }

  /**
   * The parameter types are derived from addLinkedEntity, so the two signatures cannot drift
   * apart; the entity type must still be passed.
   */
  addLink(...args: Parameters<PaperItemModel['addLinkedEntity']>): void {
    this.addLinkedEntity(...args)
  }

  removeLink(...args: Parameters<PaperItemModel['removeLinkedEntity']>): void {
    this.removeLinkedEntity(...args)
  }

  removeCategoryMembers(
    entityManager: EntityManager,
    ids: readonly string[],
    builder?: PatchBuilder<PaperItemAttributes>,
  ): void {
    edit(this, entityManager, builder, (patches) => {
      for (const id of ids) this.removeCategoryMember(entityManager, id, patches)
    })
  }

  cleanUpRemovedPaperItem(entityManager: EntityManager): void {
    categoryMembers.cleanUpRemovedPaperItem(this, entityManager)
  }
}
