import type { MuscleDiagramViewData } from '@corvanta/shared/src/body/muscles/bodyViewData';

/** What one side of the map shows in place of a drawn figure. */
export interface MuscleDiagramView extends MuscleDiagramViewData {
  /** Without a picture the figure is drawn. */
  imageUri: string | null;
  /** No drawn head lies over the picture's own. */
  hideHead: boolean;
  showGlasses: boolean;
}

export interface BodyViews {
  front: MuscleDiagramView | null;
  back: MuscleDiagramView | null;
}
