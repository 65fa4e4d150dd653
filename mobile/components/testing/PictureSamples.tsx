import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MuscleDiagram } from '../body-map/MuscleDiagram';
import { SvgBarcode } from '../codes/SvgBarcode';
import { SvgQRCode } from '../codes/SvgQRCode';
import { MicButton } from '../docked/MicButton';
import { MIC_DOCK_SIZE } from '../docked/micMetrics';
import { ChoiceTile } from '../inputs/ChoiceTile';
import { HandwrittenText } from '../journal/HandwrittenText';
import { DoodleBurst, DoodleUnderline } from '../journal/doodles';
import { JOURNAL, journalPaper } from '../journal/journal';
import { Card } from '../kit/Card';
import { TileGrid } from '../lists/TileGrid';
import { ComposerAttachmentStrip } from '../media-tiles/ComposerAttachmentStrip';
import { MediaActionTile } from '../media-tiles/MediaActionTile';
import { MediaTile } from '../media-tiles/MediaTile';
import { MediaUploadingTile } from '../media-tiles/MediaUploadingTile';
import { PostMediaStrip } from '../media-tiles/PostMediaStrip';
import { Markdown } from '../text-renderers/Markdown';
import { RichText } from '../text-renderers/RichText';
import { useMobileTheme } from '../theme/useMobileTheme';
import { EquipmentThumbnail } from '../thumbnails/EquipmentThumbnail';
import { ExerciseThumbnail } from '../thumbnails/ExerciseThumbnail';
import { MuscleGroupThumbnail } from '../thumbnails/MuscleGroupThumbnail';
import { Icon } from '../type/Icon';
import { spacing } from '../type/tokens';
import { XPBadge } from '../xp/XPBadge';
import { XpGlyph } from '../xp/XpGlyph';
import { ZivFace } from '../ziv/ZivFace';
import { ZivMark } from '../ziv/ZivMark';
import { samplePicture } from './samplePicture';

function Journal() {
  const { isDark } = useMobileTheme();
  return (
    <View style={[styles.paper, { backgroundColor: journalPaper(isDark) }]}>
      <View>
        <HandwrittenText size={30}>My pact</HandwrittenText>
        <DoodleUnderline width={104} height={12} color={JOURNAL.redPen} strokeWidth={2.6} />
      </View>
      <HandwrittenText size={22}>I train three mornings a week, and I sleep before eleven.</HandwrittenText>
      <HandwrittenText size={20} color={JOURNAL.inkSoft}>
        If I miss one, I wash the dishes.
      </HandwrittenText>
      <View style={styles.row}>
        <DoodleBurst />
      </View>
    </View>
  );
}

const Codes = () => (
  <Card className="gap-4">
    <View style={styles.row}>
      <SvgQRCode value="https://corvanta.example/pass/7f3a" size={150} />
      <SvgQRCode value="https://corvanta.example/pass/7f3a" size={96} />
    </View>
    <SvgBarcode value="CV-204816" format="code128" width={300} height={84} />
    <SvgBarcode value="5901234123457" format="ean13" width={220} height={64} />
  </Card>
);

const Thumbnails = () => (
  <View style={styles.row}>
    <ExerciseThumbnail size={56} iconSize={22} />
    <ExerciseThumbnail size={56} uri={samplePicture('#c2d6d0')} />
    <ExerciseThumbnail size={56} uri={samplePicture('#e8c9b0')} edgeToEdge />
    <ExerciseThumbnail size={56} loading />
    <ExerciseThumbnail size={112} iconSize={44} uri={samplePicture('#35506b')} />
    <EquipmentThumbnail equipmentCode="DUMBBELLS" />
    <EquipmentThumbnail equipmentCode="KETTLEBELLS" size={52} />
    <MuscleDiagram height={180} muscles={TRAINED} />
  </View>
);

const TRAINED = [
  { muscleCode: 'PECTORALIS_MAJOR_STERNAL_HEAD', isPrimary: true, targetPercentage: 60 },
  { muscleCode: 'ANTERIOR_DELTOID', isPrimary: true, targetPercentage: 20 },
  { muscleCode: 'TRICEPS_BRACHII', isPrimary: false, targetPercentage: 20 },
];

function ChoiceTiles() {
  const [chosen, setChosen] = useState('CHEST');
  return (
    <TileGrid leastWidth={76}>
      {['CHEST', 'BACK', 'BICEPS', 'CORE', 'QUADS', 'CALVES'].map((code) => (
        <ChoiceTile
          key={code}
          picture={<MuscleGroupThumbnail muscleGroupCode={code} size={52} />}
          label={code.toLowerCase()}
          selected={code === chosen}
          onPress={() => setChosen(code)}
        />
      ))}
    </TileGrid>
  );
}

const MediaTiles = () => (
  <PostMediaStrip>
    <MediaTile
      uri={samplePicture('#c2d6d0')}
      accessibilityLabel="Photo"
      onRemove={() => {}}
      removeLabel="Remove the photo"
    />
    <MediaTile isVideo accessibilityLabel="Video" />
    <MediaUploadingTile accessibilityLabel="Sending" progress={0.456} stage="Sending" />
    <MediaUploadingTile accessibilityLabel="Preparing" />
    <MediaActionTile accessibilityLabel="Add photos" onPress={() => {}}>
      <Icon name="images-outline" color="primaryText" />
    </MediaActionTile>
  </PostMediaStrip>
);

const Attachments = () => (
  <ComposerAttachmentStrip
    items={[
      { id: 'photo', uri: samplePicture('#c2d6d0'), isDocument: false, label: 'Whiteboard' },
      { id: 'document', uri: '', isDocument: true, label: 'Twelve weeks.pdf' },
    ]}
    onRemove={() => {}}
  />
);

const Experience = () => (
  <View style={styles.row}>
    <XPBadge size="sm" text="+5 XP" />
    <XPBadge text="1,250 XP" />
    <XPBadge size="lg" text="+40 XP" />
    <XpGlyph size={20} color="text" />
    <XpGlyph size={32} color="primaryText" />
  </View>
);

const Assistant = () => (
  <View style={styles.row}>
    <ZivFace face="hello" size={56} />
    <ZivFace face="chef" size={56} />
    <ZivFace face="lift" size={56} />
    <ZivMark size={32} />
    <MicButton size={MIC_DOCK_SIZE} />
  </View>
);

const MESSAGE = `Here is your **lighter week**:

1. Squat, 3 × 5 at *70 %*
2. Row, 3 × 8
   - pause at the top

| Day | Sets | Effort |
|---|---|---|
| Mon | 9 | RPE 6 |
| Thu | 8 | RPE 6 |

Log it with \`/log\`, or read [why it helps](https://corvanta.example/deload).`;

const TextRenderers = () => (
  <>
    <RichText style={{ fontSize: 24, lineHeight: 30 }}>Train **hard**, rest *well*.</RichText>
    <RichText emphasisStyle="markdown">Train **hard**, rest *well*.</RichText>
    <Card>
      <Markdown>{MESSAGE}</Markdown>
    </Card>
  </>
);

export const PICTURES = {
  Journal,
  Codes,
  Thumbnails,
  MediaTiles,
  Attachments,
  Experience,
  Assistant,
  ChoiceTiles,
  TextRenderers,
};

const styles = StyleSheet.create({
  paper: { padding: spacing.lg, gap: spacing.md, borderRadius: 16, overflow: 'hidden' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md },
});
