import { deepCopy } from '../basics/deepCopy'
import type { EntityAttributes } from './BaseModel'
import type { Patch, PatchMatcher } from './patchEngine'
import { Operations } from './patchEngine'

type Name<A> = keyof A & string

/** What a list holds, or `unknown` for attributes that are no lists. */
type Element<List> = NonNullable<List> extends readonly (infer Item)[] ? Item : unknown

/**
 * Collects the patches for one entity in the order of the calls. With the entity's attributes as its
 * type, a misspelt one or a value of another kind doesn't compile.
 */
export class PatchBuilder<A extends object> {
  private readonly patches: Patch[] = []

  update<Attribute extends Name<A>>(attribute: Attribute, value: A[Attribute]): this {
    return this.push({ op: Operations.UPDATE, path: `/${attribute}`, value })
  }

  updateObject(attribute: Name<A>, key: string, value: unknown): this {
    return this.push({ op: Operations.UPDATE, path: `/${attribute}/${key}`, value })
  }

  updateByObject(
    attribute: Name<A>,
    matchObject: Record<string, unknown>,
    field: string,
    value: unknown,
  ): this {
    const path = `/${attribute}/_p0/${field}`
    return this.push({ op: Operations.UPDATE, path, value, _p0: { matchObject } })
  }

  updateByKey(attribute: Name<A>, matchKey: string, field: string | null, value: unknown): this {
    const path = field ? `/${attribute}/_p0/${field}` : `/${attribute}/_p0`
    return this.push({ op: Operations.UPDATE, path, value, _p0: { matchKey } })
  }

  /** `matchObject` names the fields by which others recognise the element that is being added. */
  add<Attribute extends Name<A>>(
    attribute: Attribute,
    value: Element<A[Attribute]>,
    matchObject?: Record<string, unknown>,
  ): this {
    const matcher: PatchMatcher = matchObject ? { push: true, matchObject } : { push: true }
    return this.push({ op: Operations.ADD, path: `/${attribute}/_p0`, value, _p0: matcher })
  }

  removeByValue(attribute: Name<A>, matchValue: unknown): this {
    return this.remove(attribute, { matchValue })
  }

  removeByKey(attribute: Name<A>, matchKey: string): this {
    return this.remove(attribute, { matchKey })
  }

  removeByObject(attribute: Name<A>, matchObject: Record<string, unknown>): this {
    return this.remove(attribute, { matchObject })
  }

  getPatches(): Patch[] {
    return this.patches
  }

  empty(): boolean {
    return this.patches.length === 0
  }

  private remove(attribute: Name<A>, matcher: PatchMatcher): this {
    return this.push({ op: Operations.REMOVE, path: `/${attribute}/_p0`, _p0: matcher })
  }

  /** The patch holds its own copy of what it was given, in the form that is stored and sent. */
  private push(patch: Patch): this {
    this.patches.push(deepCopy(patch))
    return this
  }
}

/** For code that serves entities of every type. */
export type AnyPatchBuilder = PatchBuilder<EntityAttributes>
