import { deepCopy } from '../app/deepCopy'
import type { Patch, PatchMatcher } from './patchEngine'
import { Operations } from './patchEngine'

/** Collects the patches for one entity in the order of the calls. */
export class PatchBuilder {
  private readonly patches: Patch[] = []

  update(attribute: string, value: unknown): this {
    return this.push({ op: Operations.UPDATE, path: `/${attribute}`, value })
  }

  updateObject(attribute: string, key: string, value: unknown): this {
    return this.push({ op: Operations.UPDATE, path: `/${attribute}/${key}`, value })
  }

  updateByObject(
    attribute: string,
    matchObject: Record<string, unknown>,
    field: string,
    value: unknown,
  ): this {
    const path = `/${attribute}/_p0/${field}`
    return this.push({ op: Operations.UPDATE, path, value, _p0: { matchObject } })
  }

  updateByKey(attribute: string, matchKey: string, field: string | null, value: unknown): this {
    const path = field ? `/${attribute}/_p0/${field}` : `/${attribute}/_p0`
    return this.push({ op: Operations.UPDATE, path, value, _p0: { matchKey } })
  }

  /** `matchObject` names the fields by which others recognise the element that is being added. */
  add(attribute: string, value: unknown, matchObject?: Record<string, unknown>): this {
    const matcher: PatchMatcher = matchObject ? { push: true, matchObject } : { push: true }
    return this.push({ op: Operations.ADD, path: `/${attribute}/_p0`, value, _p0: matcher })
  }

  removeByValue(attribute: string, matchValue: unknown): this {
    return this.remove(attribute, { matchValue })
  }

  removeByKey(attribute: string, matchKey: string): this {
    return this.remove(attribute, { matchKey })
  }

  removeByObject(attribute: string, matchObject: Record<string, unknown>): this {
    return this.remove(attribute, { matchObject })
  }

  getPatches(): Patch[] {
    return this.patches
  }

  empty(): boolean {
    return this.patches.length === 0
  }

  private remove(attribute: string, matcher: PatchMatcher): this {
    return this.push({ op: Operations.REMOVE, path: `/${attribute}/_p0`, _p0: matcher })
  }

  /** The patch holds its own copy of what it was given, in the form that is stored and sent. */
  private push(patch: Patch): this {
    this.patches.push(deepCopy(patch))
    return this
  }
}
