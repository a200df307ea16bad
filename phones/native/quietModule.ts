import type { Members } from './engine'

/**
 * A native module. Its other methods are there too, but do nothing and promise null: add those whose
 * answer the app needs.
 */
export function quietModule(members: object = {}): Members {
  return new Proxy(members as Members, {
    get(target, name) {
      if (name in target || typeof name === 'symbol' || name === 'then')
        return Reflect.get(target, name)
      target[name] = () => Promise.resolve(null)
      return target[name]
    },
  })
}
