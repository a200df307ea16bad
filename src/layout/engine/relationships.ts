import type { LayoutManager } from './LayoutManager'

export function hideRelationships({ relationships }: LayoutManager): void {
  for (const relationship of relationships) relationship.trigger('hideRelationship')
}

/** Shows the lines both of whose ends are visible. */
export function applyRelationships(engine: LayoutManager): void {
  for (const relationship of engine.relationships) {
    const ends = [relationship.get('sourceId'), relationship.get('targetId')]
    if (ends.every((id) => engine.lookupNode(null, id))) {
      relationship.trigger('showRelationship')
      relationship.trigger('updateRelationship')
    } else relationship.trigger('hideRelationship')
  }
}
