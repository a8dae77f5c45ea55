/*
 * Checks line breaking, shrinking and rich text through labels and `parseRichText`. Sizes are read
 * right after a change, without running a frame. The expected numbers rest on a Chinese character
 * measuring as wide as its font size, so another measure changes nearly all of them.
 */
import { beforeEach, expect, test } from 'vitest';
import { Bench } from '../../../tests/support/bench';
import type { Node } from '../node';
import { Label, label, RichText, richText } from '.';
import { parseRichText } from './rich_text';

beforeEach(() => {
  new Bench();
});

const linesOf = (node: Node): string[] => node.getComponent(Label)!.lines.map((line) => line.text);

test('a label has the right size as soon as its text is set', () => {
  const title = label('title', '石器时代', { size: 30 });
  // Four characters of 30 make 120. The height is one line of 30 * 1.25 = 37.5, rounded up.
  expect([title.node.width, title.node.height]).toEqual([120, 38]);
  title.getComponent(Label)!.text = '火星';
  expect(title.node.width).toBe(60);
});

// At size 20, a width of 60 holds three characters: by words 我们为了荣耀 needs three lines, by letters
// two, so the word is broken.
test.each([
  ['a long Chinese text', '今天的天气很好，我们去打猎。', 100, ['今天的天气', '很好，我们', '去打猎。']],
  ['words stay whole', 'the stone age begins', 100, ['the stone', 'age', 'begins']],
  ['Chinese words stay whole', '骑士们，为了荣耀！', 100, ['骑士们，', '为了荣耀！']],
  ['a Chinese word is broken if that saves a line', '我们为了荣耀', 60, ['我们为', '了荣耀']],
  ['no word ends a text alone', '收集哪些信息，如何保护它们。', 240, ['收集哪些信息，如何', '保护它们。']],
  ['a word wider than the box is cut', 'abcdefghijklmnop', 88, ['abcdefgh', 'ijklmnop']],
  ['line breaks are kept', 'a\n\nb', 100, ['a', '', 'b']],
])('%s', (_name, text, w, lines) => {
  const it = label('it', text, { size: 20, w });
  expect(linesOf(it.node)).toEqual(lines);
  // The node keeps the given width, even where its lines are narrower.
  expect(it.node.width).toBe(w);
});

test.each([
  [
    'at a pause',
    '您还有奖励没有领取，请领取奖励后再重置！',
    ['您还有奖励没有领取，', '请领取奖励后再重置！'],
  ],
  ['in the middle', '（当前层数与增益属性将全部清空）', ['（当前层数与增益', '属性将全部清空）']],
  ['only where it must', '确认重置时空地牢！', ['确认重置时空地牢！']],
])('an even text breaks %s', (_name, text, lines) => {
  // 300 holds 15 characters. The second text has 16 and no pause inside, so narrower widths are
  // tried until a third line would appear, which leaves 8 and 8.
  expect(linesOf(label('it', text, { size: 20, w: 300, even: true }).node)).toEqual(lines);
});

test('the font shrinks until the text fits, and grows again with the node', () => {
  const it = label('it', '一二三四五六七八九十', { size: 40, w: 200, h: 50 });
  const text = it.getComponent(Label)!;
  // Ten characters fit into 200 at size 20.
  expect(text.shownFontSize).toBe(20);
  it.node.setSize(400, 50);
  expect(text.shownFontSize).toBe(40);
  text.wrap = true;
  it.node.setSize(100, 100);
  expect(linesOf(it.node).length).toBeGreaterThan(1);
  expect(text.shownFontSize * 1.25 * text.lines.length).toBeLessThanOrEqual(101);
});

test('the tags of a rich text become styles, and unknown tags are shown as text', () => {
  const parts = parseRichText('a<color=#ff0000>b<b>c</b></color><br/><script>x</script><size=40>d', 20);
  expect(parts.map(({ text, style }) => [text, style.color, style.bold, style.fontSize])).toEqual([
    ['a', null, false, 20],
    ['b', 0xff0000, false, 20],
    ['c', 0xff0000, true, 20],
    ['\n', null, false, 20],
    ['<script>x</script>', null, false, 20],
    ['d', null, false, 40],
  ]);
});

// Four characters fill a line of 80, so the red part is split after 三四. Positions count from the
// centre: x is a piece's left edge, and lines of 25 lie at 12.5 and -12.5.
test('pieces of a rich text wrap together', () => {
  const it = richText('it', '一二<color=red>三四五</color>六', { size: 20, w: 80 });
  const pieces = it.getComponent(RichText)!.pieces.map(({ text, x, y }) => [text, x, y]);
  expect(pieces).toEqual([
    ['一二', -40, 12.5],
    ['三四', 0, 12.5],
    ['五', -40, -12.5],
    ['六', -20, -12.5],
  ]);
});
