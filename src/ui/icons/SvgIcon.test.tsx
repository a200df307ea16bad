import { render } from '@testing-library/react-native'
import { SvgIcon, type SvgIconProps } from './SvgIcon'
import { svgDrawings } from './svgDrawings'

function draw(props: SvgIconProps) {
  const drawn = render(<SvgIcon {...props} />).toJSON()
  return drawn && !Array.isArray(drawn) ? drawn : null
}

test.each([
  [{}, 24, 24],
  [{ size: 0 }, 24, 24],
  [{ size: 0, width: 30, height: 20 }, 30, 20],
  [{ size: 28, width: 30, height: 20 }, 28, 28],
])('an icon given %j is %d × %d large', (props, width, height) => {
  expect(draw({ name: 'wb-plus', ...props })?.props).toMatchObject({
    bbWidth: width,
    bbHeight: height,
  })
})

test('each name has a drawing, and what is no name has none', () => {
  for (const name of Object.keys(svgDrawings)) {
    expect(JSON.stringify(draw({ name }))).toContain('RNSVGPath')
  }
  for (const name of [undefined, 'wb-unknown', 'toString']) expect(draw({ name })).toBeNull()
})
