/*
 * Puts the viewfinder with the logos above the composer and links both to the state of the import.
 * Input, work and kind come in as props, while edits go straight to `changeImportInput` and
 * `clearImport`, so this part holds no copy that could drift from them.
 */
import type { ImportSourceKind } from '@corvanta/shared/src/training/program-import/importSources';
import { StyleSheet, View } from 'react-native';
import { Problem } from '#/components/feedback/Problem';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ImportWork } from '../importWork';
import { changeImportInput, clearImport } from '../programImport';
import { ImportComposer } from './ImportComposer';
import type { ImportInput } from './ImportInput';
import { ImportSourceLogos } from './ImportSourceLogos';
import { ImportViewfinder } from './ImportViewfinder';
import { useVideoTitle } from './useVideoTitle';

interface ImportSourcePartProps {
  input: ImportInput;
  work: ImportWork;
  kind: ImportSourceKind | null;
}

/** Where the source is given, and seen while it is read. */
export function ImportSourcePart({ input, work, kind }: ImportSourcePartProps) {
  const { t } = useLocalization();
  // A hook can't be called conditionally, so other kinds pass an empty text instead of skipping
  // the call.
  const video = useVideoTitle(kind === 'youtube' ? input.text : '');
  // Once work leaves 'idle', the composer and any problem disappear and the viewfinder scans, so
  // the input can't be edited here while it is being read.
  const isIdle = work.stage === 'idle';
  // The label has three cases: a video's title if there is one, nothing for a known kind without a
  // title, and the hint while no kind is known.
  return (
    <View style={styles.part}>
      <ImportViewfinder isScanning={!isIdle} isSettled={kind !== null}>
        <View style={styles.shown}>
          <ImportSourceLogos kind={kind} />
          <Text variant="label" align="center" numberOfLines={3}>
            {video?.title ?? (kind ? '' : t('A text from a chat, a link, photos of a notebook or a PDF'))}
          </Text>
          {video?.author && (
            <Text variant="bodySmall" color="textSecondary" align="center">
              {video.author}
            </Text>
          )}
        </View>
      </ImportViewfinder>
      {isIdle && <ImportComposer input={input} onChange={changeImportInput} onClear={clearImport} />}
      {isIdle && work.problem && <Problem>{t(work.problem)}</Problem>}
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: spacing.lg },
  shown: { alignItems: 'center', gap: spacing.md },
});
