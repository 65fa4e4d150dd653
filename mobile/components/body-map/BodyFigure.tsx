import {
  type BodySide,
  FRAME_HEIGHT,
  FRAME_WIDTH,
  getFrameLeft,
  getMuscleDiagramViewBox,
} from '@corvanta/shared/src/body/muscles/bodyFrame';
import {
  buildActiveSections,
  type MuscleMapRow,
  remapPhotoSections,
} from '@corvanta/shared/src/body/muscles/muscleSections';
import { CapturedImage } from '#/platform/capture/CapturedImage';
import { capturedTint } from '#/platform/capture/capturedTint';
import { Image } from '../image/Image';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { G } from 'react-native-svg';
import type { BodyDrawing } from './BodyDrawing';
import { BODY_DRAWINGS } from './bodyDrawings.table';
import { getDefaultMuscleMapViews } from './defaultBodyViews';
import { fitHead } from './fitHead';
import { getFittedPaths } from './getFittedPaths';
import {
  BackHeadOutline,
  BodyOutlineBackground,
  FemBackHeadOnly,
  FrontGlassesOverlay,
  FrontHead,
} from './heads';
import type { MuscleDiagramView } from './MuscleDiagramView';
import { type MuscleDiagramModel, useMuscleDiagramModel } from './muscleDiagramModel';
import { renderMuscleOutlines, renderPaths, renderTouchTargets } from './muscleLayers';

interface BodyFigureProps {
  side: BodySide;
  isFeminine: boolean;
  muscles: readonly MuscleMapRow[];
  height: number;
  /** The person's own choice by default. */
  model?: MuscleDiagramModel | undefined;
  /** In place of the body that the app brings along. */
  view?: MuscleDiagramView | null | undefined;
  onSectionPress?: ((section: string) => void) | undefined;
  onHeadPress?: (() => void) | undefined;
  showGlasses?: boolean | undefined;
  /** It will be part of a picture of the screen. */
  isCaptured?: boolean | undefined;
}

const RATIO = FRAME_WIDTH / FRAME_HEIGHT;

/** One side of a body, with muscles in colour. */
export function BodyFigure({ side, muscles, height, view, isCaptured, ...props }: BodyFigureProps) {
  const chosenModel = useMuscleDiagramModel();
  const model = props.model ?? chosenModel;
  const active = useMemo(() => buildActiveSections(muscles), [muscles]);
  // Without a network, a picture that this device never had can't come. Muscles alone would hang in the air.
  const [missingUri, setMissingUri] = useState<string>();
  const own = view?.imageUri === missingUri ? null : view;
  const shown = own?.imageUri || model === 'classic' ? own : getDefaultMuscleMapViews(props.isFeminine)[side];
  const { onSectionPress, onHeadPress, showGlasses = false } = props;
  const isFeminine = shown?.muscleWarp?.isFeminine ?? props.isFeminine;
  const drawing: BodyDrawing = BODY_DRAWINGS[isFeminine ? 'feminine' : 'masculine'][side];
  const viewBox = getMuscleDiagramViewBox(side, isFeminine);
  const size = { width: height * RATIO, height };
  if (!shown?.imageUri)
    return (
      <Svg {...size} viewBox={viewBox}>
        <BodyOutlineBackground paths={drawing.body} />
        {renderPaths(drawing.sections, active)}
        {renderMuscleOutlines(drawing.sections, active)}
        <VectorHead side={side} isFeminine={isFeminine} />
        {onSectionPress && renderTouchTargets(drawing.sections, onSectionPress)}
        {side === 'front' && <FrontGlassesOverlay showGlasses={showGlasses} onHeadClick={onHeadPress} />}
      </Svg>
    );
  const transform = getFittedPaths(shown, getFrameLeft(side, isFeminine));
  const picture = {
    source: { uri: shown.imageUri },
    contentFit: 'contain',
    onError: () => setMissingUri(shown.imageUri ?? undefined),
    style: StyleSheet.absoluteFill,
  } as const;
  return (
    <View style={[styles.picture, size]}>
      {isCaptured ? (
        <CapturedImage {...picture} />
      ) : (
        <Image {...picture} cachePolicy="memory-disk" accessibilityIgnoresInvertColors />
      )}
      <View style={[StyleSheet.absoluteFill, isCaptured ? capturedTint : styles.tint]}>
        <Svg {...size} viewBox={viewBox}>
          {renderPaths(drawing.sections, remapPhotoSections(active), transform, true)}
        </Svg>
      </View>
      {(!shown.hideHead || onSectionPress) && (
        <View style={StyleSheet.absoluteFill}>
          <Svg {...size} viewBox={viewBox}>
            {!shown.hideHead && (
              <G transform={fitHead(shown, side, isFeminine)}>
                <VectorHead side={side} isFeminine={isFeminine} />
                {side === 'front' && <FrontGlassesOverlay showGlasses={shown.showGlasses} />}
              </G>
            )}
            {onSectionPress && renderTouchTargets(drawing.sections, onSectionPress, transform)}
          </Svg>
        </View>
      )}
    </View>
  );
}

function VectorHead({ side, isFeminine }: { side: BodySide; isFeminine: boolean }) {
  if (side === 'front') return <FrontHead isFeminine={isFeminine} />;
  return isFeminine ? <FemBackHeadOnly /> : <BackHeadOutline />;
}

const styles = StyleSheet.create({
  picture: { isolation: 'isolate' },
  // Colours the body as light falls on it, where plain colour would hide its shape.
  tint: { mixBlendMode: 'multiply' },
});
