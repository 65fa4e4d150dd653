import type { ComponentType } from 'react';
import { ArcadeCabinet, CoinSlot, Starfield, TubeGlass } from './arcadeCabinet';
import { BarcodeArt } from './BarcodeArt';
import { Flight, Sky, Ticket } from './boardingPass';
import { Engraving, Newsprint } from './broadsheet';
import { Emblem, Way } from './Emblem';
import { Handheld, LcdGrid, LcdLandscape } from './handheldLcd';
import { EnergyDots, HoloBurst, HoloFoil, HoloGround } from './holoCard';
import { Disc, Ribbon, Sunburst } from './tourPoster';
import { VectorEmblem, VectorFrame, VectorSpace } from './vectorArcade';
import { PaperSlip } from './PaperSlip';
import type { DrawingProps } from './DrawingProps';

/** What looks draw beside plain shapes, by the name that a layer calls it. */
export const DRAWINGS: Readonly<Record<string, ComponentType<DrawingProps>>> = {
  emblem: Emblem,
  'paper-slip': PaperSlip,
  way: Way,
  barcode: BarcodeArt,
  sky: Sky,
  ticket: Ticket,
  flight: Flight,
  newsprint: Newsprint,
  engraving: Engraving,
  sunburst: Sunburst,
  disc: Disc,
  ribbon: Ribbon,
  'holo-ground': HoloGround,
  'holo-foil': HoloFoil,
  'holo-burst': HoloBurst,
  'energy-dots': EnergyDots,
  handheld: Handheld,
  'lcd-grid': LcdGrid,
  'lcd-landscape': LcdLandscape,
  'vector-space': VectorSpace,
  'vector-emblem': VectorEmblem,
  'vector-frame': VectorFrame,
  'arcade-cabinet': ArcadeCabinet,
  'coin-slot': CoinSlot,
  starfield: Starfield,
  'tube-glass': TubeGlass,
};
