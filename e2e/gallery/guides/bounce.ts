/*
 * Builds a small Lottie animation in code, from helpers for values that stand still and two
 * keyframes for the position.
 */
import type { AnimationSource } from '../../../src/ui/animation/types'

/**
 * The form for a property without keyframes: `a` is 0 and `k` is the value itself.
 */
const fixed = (k: unknown) => ({ a: 0, k })
/**
 * Flat tangents at both ends: the disc starts slowly, is fastest halfway and slows down again.
 */
const ease = { i: { x: [0.5], y: [1] }, o: { x: [0.5], y: [0] } }
/**
 * Shared by the layer and the group inside it; each adds its own position `p`.
 */
const size = { o: fixed(100), r: fixed(0), a: fixed([0, 0, 0]), s: fixed([100, 100, 100]) }

/** A blue disc that goes from left to right in two seconds. */
export const bounce: AnimationSource = {
  v: '5.5.8',
  fr: 25,
  ip: 0,
  op: 50,
  w: 400,
  h: 170,
  ddd: 0,
  assets: [],
  layers: [
    {
      ty: 4,
      ind: 1,
      ip: 0,
      op: 50,
      st: 0,
      bm: 0,
      ks: {
        ...size,
        p: {
          a: 1,
          k: [
            { t: 0, s: [60, 85, 0], ...ease },
            { t: 50, s: [340, 85, 0] },
          ],
        },
      },
      shapes: [
        {
          ty: 'gr',
          it: [
            { ty: 'el', p: fixed([0, 0]), s: fixed([80, 80]) },
            { ty: 'fl', c: fixed([0.05, 0.52, 0.96, 1]), o: fixed(100), r: 1 },
            { ty: 'tr', ...size, p: fixed([0, 0]), sk: fixed(0), sa: fixed(0) },
          ],
        },
      ],
    },
  ],
}
