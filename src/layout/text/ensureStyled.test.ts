import { MapClient } from '../../models/testing/MapClient'
import { ensureStyled, getFontSizeString, getTextColourString } from './ensureStyled'

type Range = { offset: number; length: number; style: string }

async function start(settings?: object[]) {
  jest.spyOn(console, 'warn').mockReturnValue()
  const depthSettings = [40, 30, 20, 10].map((fontSize, depth) => ({
    fontSize,
    fontFamily: depth === 0 ? 'Lato' : 'use-0',
  }))
  const client = await MapClient.start({ a: {} }, { depthSettings })
  await client.written()
  const item = client.get('a')
  item.depth = -2
  item.setStyleProps({ textProperties: { size: 18 }, textColour: '#1F58B2' })
  const paper = client.entityManager.getCollection('PAPER').get('map')
  if (!paper) throw new Error('No map')
  if (settings) jest.spyOn(paper, 'getDepthSettings').mockReturnValue(settings as never)
  const style = (richText: unknown) => ensureStyled(richText, item, paper, client.entityManager)
  const styleBlocks = (...blocks: Range[][]) => {
    const content = {
      blocks: blocks.map((inlineStyleRanges) => ({ text: 'four', inlineStyleRanges })),
    }
    const stored = JSON.stringify(content)
    const styled = style(content) as typeof content
    // Where it hangs decides anew each time.
    expect(JSON.stringify(content)).toBe(stored)
    return styled.blocks.map((block) =>
      block.inlineStyleRanges.map(({ offset, length, style }) => [offset, length, style].join()),
    )
  }
  return { style, styleBlocks }
}

const range = (length: number, style: string): Range => ({ offset: 0, length, style })

test('the first block gets what it lacks of the font of its depth', async () => {
  const { styleBlocks } = await start()
  expect(styleBlocks([range(2, 'BOLD'), range(4, '')], [])).toEqual([
    ['0,2,BOLD', '0,4,fontsize-20', '0,4,fontfamily-Lato'],
    [],
  ])
  const own = [range(1, 'fontsize-8'), range(1, 'fontfamily-Arial')]
  expect(styleBlocks(own, [])).toEqual([['0,1,fontsize-8', '0,1,fontfamily-Arial'], []])
})

test('without fonts by depth each block gets the size and colour of the item', async () => {
  const { styleBlocks } = await start([])
  const own = ['0,4,large', '0,4,darkblue']
  expect(styleBlocks([], [], [range(1, 'BOLD')], [])).toEqual([own, own, ['0,1,BOLD'], []])
  expect([12, 14, 18, 24, undefined].map(getFontSizeString)).toEqual([
    'small',
    'medium',
    'large',
    'verylarge',
    'medium',
  ])
  expect(['#767676', '#1f58b2', null].map(getTextColourString)).toEqual(['grey', 'black', 'black'])
})

test('markup gets the font of the item, and anything else stays as it is', async () => {
  const { style } = await start()
  expect(style('<p>a <b>b</b></p>')).toBe(
    '<p><span style="font-size: 18px"><span style="color: #1F58B2">a <b>b</b></span></span></p>',
  )
  expect([style('text'), style(''), style(null), style({ a: 1 })]).toEqual([
    'text',
    '',
    '',
    { a: 1 },
  ])
})
