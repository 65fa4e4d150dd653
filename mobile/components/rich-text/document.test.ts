import type { TipTapNode } from '@corvanta/shared/src/text/rich-text/tipTapNode';
import { describe, expect, it, test } from 'vitest';
import { getThemeColors } from '../theme/getThemeColors';
import { markStyle } from './markStyle';
import { getDisplayedWidth, getDocumentImage, getIntrinsicWidth } from './nodeAttributes';
import { toOpenableAddress } from '@corvanta/shared/src/utils/toOpenableAddress';

const image = (attrs: Record<string, unknown>): TipTapNode => ({ type: 'image', attrs });

test.each([
  ['https://corvanta.example/w/1', true],
  [' HTTP://corvanta.example ', true],
  ['mailto:coach@corvanta.example', true],
  ['tel:+15550100', true],
  ['corvanta://w/1', true],
  ['javascript:alert(1)', false],
  ['java\nscript:alert(1)', false],
  ['intent://scan/#Intent;scheme=zxing;end', false],
  ['file:///data/data', false],
  ['//corvanta.example', false],
  ['', false],
  [{ href: 'https://corvanta.example' }, false],
])('opens %j: %s', (href, opens) => {
  expect(toOpenableAddress(href) !== null).toBe(opens);
});

describe('a picture', () => {
  it('has the first address that is not blank', () => {
    expect(getDocumentImage(image({ src: '  ', url: ' https://a.example/1.png ', title: 'Hill' }))).toEqual({
      uri: 'https://a.example/1.png',
      alt: 'Hill',
    });
    expect(getDocumentImage(image({ alt: 'No address' }))).toBeNull();
    expect(getDocumentImage({ type: 'image' })).toBeNull();
  });

  it.each([
    [{ width: 300 }, 300],
    [{ width: '480px' }, 480],
    [{ width: 0, style: 'WIDTH: 120.5px; height: auto' }, 120.5],
    [{ width: -4 }, null],
    [{ width: 'auto', style: 'width: 50%' }, null],
  ])('%j is %s wide', (attrs, width) => {
    expect(getIntrinsicWidth(image(attrs))).toBe(width);
  });

  it('is never wider than its document', () => {
    expect(getDisplayedWidth(300, 480)).toBe(300);
    expect(getDisplayedWidth(300, 200)).toBe(200);
    expect(getDisplayedWidth(300, null)).toBe(300);
    expect(getDisplayedWidth(0, 200)).toBeUndefined();
  });
});

test('a label of an unknown tone takes the accent', () => {
  const colors = getThemeColors('light', 'gold');
  const label = (tone: string) => markStyle({ type: 'instructionLabel', attrs: { tone } }, colors);
  expect(label('danger')).toMatchObject({ color: colors.danger, backgroundColor: `${colors.danger}26` });
  expect(label('__proto__')).toMatchObject({ color: colors.primaryText });
});
