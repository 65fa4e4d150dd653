import type { Phrase } from '../localization/phrase.ts';
import type { CardContext } from './CardContext.ts';

/** The canvas on which looks are laid out. A collage may be taller. */
export const VAVI_CANVAS = { width: 1080, height: 1920 } as const;

export interface VaviRect {
  x: number;
  y: number;
  width: number;
  height: number;
}

export type VaviTextAlign = 'left' | 'center' | 'right';

export interface VaviFont {
  family: string;
  size: number;
  weight: number;
  italic?: boolean;
  color: string;
  letterSpacing?: number;
  lineHeight?: number;
}

/** One run of a line: a text of its own, or what the card's workout or activity says under a key. */
export interface VaviDataField {
  /** "static", "caption" for what the person writes, or a key of the card's texts. */
  source: string;
  text?: string | Phrase;
  font: VaviFont;
  prefix?: string;
  suffix?: string;
  textAlign?: VaviTextAlign;
  textTransform?: 'uppercase' | 'none';
}

interface LayerBase {
  id: string;
  rect: VaviRect;
  /** What is higher lies above. Among equals the later one does. */
  zIndex: number;
  opacity?: number;
  rotation?: number;
}

/** A place for a photo or a clip. Its id is the slot's. */
export interface VaviPhotoLayer extends LayerBase {
  type: 'photo';
  fit?: 'cover' | 'contain';
  borderRadius?: number;
  aspectRatio?: number;
  label?: Phrase;
  placeholderAlign?: 'top' | 'center' | 'bottom';
  /** What the look does to whatever photo it gets: "grayscale(1) contrast(1.2)". */
  filter?: string;
  /** The look has drawn something below it, which shows until there is a photo. */
  hasArt?: boolean;
}

interface Written {
  font: VaviFont;
  textAlign?: VaviTextAlign | undefined;
  textTransform?: 'uppercase' | 'none' | undefined;
  /** How many lines it may take before its letters shrink. One by default. */
  maxLines?: number | undefined;
  /** Where its lines stand in a box that is higher than they are. In the middle by default. */
  verticalAlign?: 'top' | 'center' | 'bottom' | undefined;
  /** A shadow, or light around the letters. */
  shadow?: VaviTextShadow | undefined;
}

export interface VaviTextShadow {
  color: string;
  radius: number;
  x?: number;
  y?: number;
}

export interface VaviTextLayer extends LayerBase, Written {
  type: 'text';
  content: string | Phrase;
  editable?: boolean;
  /** The letters shrink until the text fits. */
  autoSize?: boolean;
}

export interface VaviDataLayer extends LayerBase, Written {
  type: 'data';
  /** The key that the line is mainly about. */
  field: string;
  fields: readonly VaviDataField[];
  prefix?: string;
  suffix?: string;
  /** Stands between two runs. */
  separator?: string | undefined;
  /** Only the first run that has something to say is shown. */
  pickFirst?: boolean | undefined;
  /** Only cards about this have the line. */
  subject?: VaviSubject | undefined;
  /** Without a text for each of these keys the line isn't there. */
  requires?: readonly string[] | undefined;
}

export interface VaviImageLayer extends LayerBase {
  type: 'image';
  /** A picture of the app, or an address. */
  source: number | string;
  tint?: string;
}

export interface VaviShapeLayer extends LayerBase {
  type: 'shape';
  /** "rect", "ellipse", or the name of a drawing. */
  shapeType: string;
  fill?: string;
  stroke?: string;
  strokeWidth?: number;
  borderRadius?: number;
  /** What else a drawing has to know: how many parts it has, or how high one is. */
  measure?: number;
}

export type VaviLayer = VaviPhotoLayer | VaviTextLayer | VaviDataLayer | VaviImageLayer | VaviShapeLayer;

export type VaviSubject = 'workout' | 'activity';

/** A look that a card can have. */
export interface VaviPreset {
  id: string;
  name: Phrase;
  category: string;
  backgroundColor: string;
  /** A picture of the app or an address. Without one the look is shown as a collage. */
  thumbnail?: number | string;
  layers: readonly VaviLayer[];
  /** The layers that depend on what the card can tell: a look closes up around what is missing. */
  arrange?: (card: CardContext) => readonly VaviLayer[];
  /** The ids of the layouts among which a collage chooses. */
  collageLayouts?: readonly string[];
}
