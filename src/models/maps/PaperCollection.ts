/*
 * Narrows a list of mind maps by id, theme, view or state. The state and template lists come from
 * the shared document collection; the theme filters and the views test each map with a predicate
 * instead.
 */
import type { EntityManager } from '../../entities/EntityManager'
import { DocumentCollection } from '../documents/DocumentCollection'
import { documentKinds } from '../documents/documentKinds'
import type { UserModel } from '../people/UserModel'
import { PaperModel } from './PaperModel'

/**
 * The mindmap view is what the other two leave over, so a map with an organic theme appears there
 * unless it is radial or flowchart.
 */
const VIEWS: Readonly<Record<string, (paper: PaperModel) => boolean>> = {
  all: () => true,
  mindmap: (paper) => !paper.isRadialTheme() && !paper.isFlowchartTheme(),
  radial: (paper) => paper.isRadialTheme(),
  flowchart: (paper) => paper.isFlowchartTheme(),
}

export class PaperCollection extends DocumentCollection<PaperModel> {
  static override readonly model = PaperModel

  protected override get kind() {
    return documentKinds.PAPER
  }

  filterByPaperId(id: string): this {
    return this.filterByIds([id])
  }

  getActivePapers(user: UserModel): this {
    return this.getActive(user)
  }

  getArchivedPapers(): this {
    return this.getArchived()
  }

  /** Templates too. */
  getRecentPapers(user: UserModel): this {
    return this.getRecent(user)
  }

  /**
   * Differs from getArchivedTemplatePapers only in the first flag.
   */
  getTemplatePapers(entityManager: EntityManager, types?: readonly string[] | null): this {
    return this.getTemplates(false, entityManager, types)
  }

  // Promised to other programs. Nothing here calls what follows.

  filterByNotType(type: string): this {
    return this.keep((paper) => paper.get('type') !== type)
  }

  filterByOrganic(organic: boolean): this {
    return this.keep((paper) => paper.isOrganicTheme() === organic)
  }

  filterByRadial(radial: boolean): this {
    return this.keep((paper) => paper.isRadialTheme() === radial)
  }

  /** The first argument is there because lists of all kinds of documents are filtered alike. */
  filterByView(_entityManager: unknown, viewName: string): this {
    // Looks at own keys alone: a name such as 'constructor' would otherwise fetch an inherited
    // function. An unknown name gives an empty list, not the full one.
    const isInView = Object.hasOwn(VIEWS, viewName) ? VIEWS[viewName] : undefined
    return this.keep((paper) => isInView?.(paper) === true)
  }

  getArchivedTemplatePapers(entityManager: EntityManager, types?: readonly string[] | null): this {
    return this.getTemplates(true, entityManager, types)
  }
}
