import { useEffect } from 'react';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { LINE_STYLES, type LineStyle } from './lineStyles.table';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const LINE_STYLE_STORAGE_KEY = 'cv-replay-line-style';

/** Null until somebody has asked for it. */
const chosen = createExternalStore<LineStyle | null>({ initialValue: null });

/** The chosen style, or the first when there is none that is known. */
export async function getStoredLineStyle(): Promise<LineStyle> {
  const key = await keyValueStore.get(LINE_STYLE_STORAGE_KEY).catch(() => null);
  return LINE_STYLES.find((style) => style.key === key) ?? LINE_STYLES[0];
}

/** The style in which the person wants to see their ways. */
export function useLineStyle(): LineStyle {
  const style = useExternalStore(chosen);
  useEffect(() => {
    if (!style) void getStoredLineStyle().then((stored) => chosen.update((current) => current ?? stored));
  }, [style]);
  return style ?? LINE_STYLES[0];
}

export function chooseLineStyle(style: LineStyle) {
  chosen.set(style);
  keyValueStore.set(LINE_STYLE_STORAGE_KEY, style.key).catch(reportUnexpected); // it stays chosen until the app ends
}

/** One colour or more, from the start of a line to its end. */
export const lineStyleColors = ({ color, gradient }: LineStyle): string[] =>
  gradient ? [...gradient] : [color ?? LINE_STYLES[0].color ?? ''];
