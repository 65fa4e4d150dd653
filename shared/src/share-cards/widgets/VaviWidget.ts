import type { Phrase } from '../../localization/phrase.ts';
import type { VaviWidgetConfig } from '../VaviDocument.ts';
import type { VaviDataField, VaviRect } from '../VaviPreset.ts';

export interface VaviWidgetSurface {
  color?: string;
  borderColor?: string;
  borderWidth?: number;
  padding?: number;
  borderRadius?: number;
}

interface WidgetBase {
  id: string;
  name: Phrase;
  icon: string;
  /** Where a new one lands, and how large it is there. */
  defaultRect: VaviRect;
  background?: VaviWidgetSurface;
  configOptions: readonly VaviWidgetOption[];
  defaultConfig: VaviWidgetConfig;
  /** The surface is only as wide as what stands on it. */
  fitContent?: boolean;
  allowMultiple?: boolean;
}

/** Drawn by a component of its own. */
export interface VaviComponentWidget extends WidgetBase {
  kind: 'component';
  componentId: string;
}

/** A list of texts that fill in from the card's data. */
export interface VaviTextWidget extends WidgetBase {
  kind: 'text';
  layout: 'row' | 'column';
  fields: readonly VaviDataField[];
  gap?: number;
}

/** A kind of sticker. */
export type VaviWidgetTemplate = VaviComponentWidget | VaviTextWidget;

interface OptionBase<Value> {
  key: string;
  label: Phrase;
  defaultValue: Value;
}

export interface VaviOptionChoice {
  value: string;
  label: Phrase;
  /** An address or a picture of the app, for choices that are seen sooner than read. */
  image?: number | string;
}

export interface VaviSelectOption extends OptionBase<string> {
  control: 'select';
  /** The faces of a sticker aren't listed: its set has them. */
  choices?: readonly VaviOptionChoice[];
}

export interface VaviToggleOption extends OptionBase<boolean> {
  control: 'toggle';
}

export interface VaviColorOption extends OptionBase<string> {
  control: 'color';
}

export interface VaviSliderOption extends OptionBase<number> {
  control: 'slider';
  min: number;
  max: number;
  step: number;
}

export interface VaviTextOption extends OptionBase<string> {
  control: 'text';
  placeholder?: Phrase;
  multiline?: boolean;
  keyboardType?: 'default' | 'numeric' | 'email-address' | 'url';
  autoCapitalize?: 'none' | 'sentences' | 'words' | 'characters';
}

/** What people may change about a sticker. */
export type VaviWidgetOption =
  | VaviSelectOption
  | VaviToggleOption
  | VaviColorOption
  | VaviSliderOption
  | VaviTextOption;
