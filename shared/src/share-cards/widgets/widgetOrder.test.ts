import { expect, test } from 'vitest';
import type { VaviWidgetInstance } from '../VaviDocument.ts';
import { duplicateWidget, reorderWidget, widgetLayerPosition } from './widgetOrder.ts';

const widget: VaviWidgetInstance = {
  templateId: 'title',
  config: { dark: true },
  offsetX: 10,
  offsetY: -10,
  scale: 2,
  rotation: 30,
};
// Ids that look like numbers keep their places, too.
const widgets = new Map(['9', '1', '5'].map((id) => [id, widget]));

test('a sticker goes to the front or to the back', () => {
  expect([...reorderWidget(widgets, '1', 'front').keys()]).toEqual(['9', '5', '1']);
  expect([...reorderWidget(widgets, '5', 'back').keys()]).toEqual(['5', '9', '1']);
  expect(reorderWidget(widgets, 'gone', 'front')).toBe(widgets);
  expect(widgetLayerPosition(widgets, '9')).toEqual({ isFront: false, isBack: true });
  expect(widgetLayerPosition(new Map([['9', widget]]), '9')).toEqual({ isFront: true, isBack: true });
});

test('a copy lies in front of everything, beside its original', () => {
  const copied = duplicateWidget(widgets, '9', 'copy');
  expect([...copied.keys()]).toEqual(['9', '1', '5', 'copy']);
  expect(copied.get('copy')).toEqual({ ...widget, offsetX: 58, offsetY: 38 });
  expect(copied.get('copy')?.config).not.toBe(widget.config);
  expect(duplicateWidget(widgets, 'gone', 'copy')).toBe(widgets);
});
