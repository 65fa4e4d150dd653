import { describe, expect, it } from 'vitest';
import { colorWithOpacity } from './colorWithOpacity.ts';
import { contrastRatio, getContrastingTextColor, luminance, readableThemeColor } from './contrast.ts';
import { hexToHslTriplet } from './hexToHslTriplet.ts';
import { mixHex } from './mixHex.ts';

describe('mixHex', () => {
  it.each([
    ['#000000', '#ffffff', 0.5, '#808080'],
    ['#FF0000', '0000ff', 0.25, '#bf0040'],
    ['#123456', '#ffffff', 1.5, '#ffffff'],
    ['#abc', '#ffffff', 0.5, '#abc'],
    ['#102030', 'orange', 0.5, '#102030'],
    ['orange', '#102030', 0.5, 'orange'],
  ])('%s toward %s by %d is %s', (from, to, fraction, expected) => {
    expect(mixHex(from, to, fraction)).toBe(expected);
  });
});

describe('colorWithOpacity', () => {
  it.each([
    [' #A1b2c3 ', 0.5, '#A1b2c380'],
    ['#000000', 2, '#000000ff'],
    ['#000000', -1, '#00000000'],
    ['#fff', 0.5, '#fff'],
    ['rgba(0, 0, 0, 0.4)', 0.5, 'rgba(0, 0, 0, 0.4)'],
  ])('%s at %d is %s', (colour, opacity, expected) => {
    expect(colorWithOpacity(colour, opacity)).toBe(expected);
  });
});

describe('contrast', () => {
  it('spans 1 to 21 in either order', () => {
    expect(contrastRatio('#fff', '#000000')).toBeCloseTo(21);
    expect(contrastRatio('#000000', '#fff')).toBeCloseTo(21);
    expect(contrastRatio('#777777', '#ffffff')).toBeCloseTo(4.48, 2);
  });

  it('stays a number for texts that are no colour', () => {
    expect(luminance('orange')).toBe(0);
    expect(getContrastingTextColor('transparent')).toBe('#ffffff');
  });

  it.each([
    ['#ffffff', '#171717'],
    ['#000000', '#ffffff'],
    ['#777777', '#000000'],
    ['#757575', '#ffffff'],
  ])('on %s writes in %s', (background, expected) => {
    expect(getContrastingTextColor(background)).toBe(expected);
  });

  it.each([
    ['#f59e0b', ['#ffffff'], '#a26807'],
    ['#f59e0b', ['#000000'], '#f59e0b'],
    ['#f59e0b', [], '#f59e0b'],
    ['#f59e0b', ['#ffffff', '#000000', '#777777'], '#ffffff'],
  ])('moves %s on %j to %s', (colour, backgrounds, expected) => {
    expect(readableThemeColor(colour, backgrounds)).toBe(expected);
  });
});

describe('hexToHslTriplet', () => {
  it.each([
    ['#ff0000', '0 100% 50%'],
    [' #3b82f6', '217.22 91.22% 59.8%'],
    ['#0f0', '120 100% 50%'],
    ['#ff0080', '329.88 100% 50%'],
    ['#ffffff', '0 0% 100%'],
    ['orange', '0 0% 0%'],
    ['black!', '0 0% 0%'],
  ])('%s is %s', (colour, expected) => {
    expect(hexToHslTriplet(colour)).toBe(expected);
  });
});
