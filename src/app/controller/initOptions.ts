/** What a load is to bring along, by id. */
export interface InitOptions {
  projectIds?: string[]
  taskIds?: string[]
  paperIds?: string[]
  paperItemIds?: string[]
  /** Refresh the models in place instead of adding new ones. */
  update?: boolean
}
