import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { VaviWidgetOption } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';

/** What many stickers let people choose. */

export const SURFACE: VaviWidgetOption = {
  control: 'select',
  key: 'bgStyle',
  label: phrase('Background'),
  defaultValue: 'original',
  choices: [
    { value: 'original', label: phrase('Original') },
    { value: 'none', label: phrase('None') },
    { value: 'soft', label: phrase('Soft', 'background') },
    { value: 'outline', label: phrase('Outline') },
    { value: 'solid', label: phrase('Solid') },
  ],
};

export const FACE: VaviWidgetOption = {
  control: 'select',
  key: 'fontFamily',
  label: phrase('Font'),
  defaultValue: 'original',
};

export const ALIGNMENT: VaviWidgetOption = {
  control: 'select',
  key: 'textAlign',
  label: phrase('Alignment'),
  defaultValue: 'center',
  choices: [
    { value: 'left', label: phrase('Left') },
    { value: 'center', label: phrase('Center') },
    { value: 'right', label: phrase('Right') },
  ],
};

const colour =
  (key: string, label: VaviWidgetOption['label']) =>
  (defaultValue: string): VaviWidgetOption => ({ control: 'color', key, label, defaultValue });

export const textColour = colour('textColor', phrase('Text color'));
export const accentColour = colour('accentColor', phrase('Accent color'));
export const ownColour = colour('color', phrase('Color'));

export const LINE: VaviWidgetOption = {
  control: 'select',
  key: 'lineStyle',
  label: phrase('Line'),
  defaultValue: 'solid',
  choices: [
    { value: 'solid', label: phrase('Solid', 'line') },
    { value: 'dashed', label: phrase('Dashed') },
    { value: 'dotted', label: phrase('Dotted') },
  ],
};

export const THICKNESS: VaviWidgetOption = {
  control: 'slider',
  key: 'strokeWidth',
  label: phrase('Thickness'),
  defaultValue: 12,
  min: 4,
  max: 32,
  step: 1,
};

const toggle = (key: string, label: VaviWidgetOption['label'], defaultValue = false): VaviWidgetOption => ({
  control: 'toggle',
  key,
  label,
  defaultValue,
});

export const DARK = toggle('dark', phrase('Dark'));
export const LIGHT_GROUND = toggle('lightBackground', phrase('On a light photo'));
export const CAPTION = toggle('showLabel', phrase('Caption'), true);

export const BADGE_TEXT: VaviWidgetOption = {
  control: 'text',
  key: 'label',
  label: phrase('Text'),
  defaultValue: '',
  placeholder: phrase('The sport'),
  autoCapitalize: 'characters',
};
