import { readVideoCues, sortCues } from '@corvanta/shared/src/training/video-cues/normalizeVideoCues';
import type { VideoCue } from '@corvanta/shared/src/training/video-cues/VideoCue';
import { videoCueIssues } from '@corvanta/shared/src/training/video-cues/videoCueIssues';
import { parseAdditionalData } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { changeEntry } from '@corvanta/shared/src/training/workout/workoutEntries';
import { Fragment, useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDraft } from '#/components/draft/useDraft';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLeaveSheet } from '#/components/sheet/sheetContexts';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { useEntry } from '#/features/training/active-workout/WorkoutEntries';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { CueForm } from './parts/CueForm';
import { CueRow } from './parts/CueRow';
import { CueTrack } from './parts/CueTrack';
import { CueVideo } from './parts/CueVideo';

interface CueEditorSheetProps {
  entryKey: string;
  /** A file, or a video of the video service. Null for a video that only plays elsewhere. */
  videoUrl: string | null;
  visible: boolean;
  onClose: () => void;
}

/** Says which exercise a video shows when. */
export function CueEditorSheet({ visible, onClose, ...editor }: CueEditorSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Exercises in this video')}
      maxHeight={0.94}
      keyboardAvoiding
    >
      {visible && <CueEditor {...editor} />}
    </BottomSheet>
  );
}

const NEW_WORK_SECONDS = 30;
const NEW_REST_SECONDS = 10;

function CueEditor({ entryKey, videoUrl }: Omit<CueEditorSheetProps, 'visible' | 'onClose'>) {
  const { t } = useLocalization();
  const leave = useLeaveSheet();
  const holder = useEntriesHolder();
  const entry = useEntry(entryKey);
  const stored = entry?.additionalData;
  const start = useMemo(() => ({ cues: readVideoCues(toRecord(stored).videoCues) }), [stored]);
  // By its film: the entry's key is new each time the workout is opened.
  const {
    fields,
    change: keep,
    forget,
  } = useDraft(`videoCues:${String(toRecord(stored).exerciseLink)}`, start);
  const { cues } = fields;
  const [selectedId, setSelectedId] = useState<string>();
  const [seekRequest, setSeekRequest] = useState<{ seconds: number } | null>(null);
  const position = useRef(0);
  const [hasFailed, setFailed] = useState(false);
  const playable = hasFailed ? null : videoUrl;
  const issues = new Map(videoCueIssues(cues).map(({ index, message }) => [cues[index]?.id, message]));

  const select = (cue: VideoCue) => {
    setSelectedId(cue.id);
    setSeekRequest({ seconds: cue.startSeconds });
  };
  const add = () => {
    const startSeconds = Math.max(position.current, cues.at(-1)?.restEndSeconds ?? 0);
    const endSeconds = startSeconds + NEW_WORK_SECONDS;
    const cue = {
      id: createUuidV4(),
      startSeconds,
      endSeconds,
      restEndSeconds: endSeconds + NEW_REST_SECONDS,
      exerciseName: '',
    };
    keep({ cues: [...cues, cue] });
    setSelectedId(cue.id);
  };
  const change = (cue: VideoCue) =>
    keep({ cues: sortCues(cues.map((one) => (one.id === cue.id ? cue : one))) });
  const save = () => {
    holder.update((entries) =>
      changeEntry(entries, entryKey, (one) => ({
        ...one,
        additionalData: { ...parseAdditionalData(one), videoCues: cues },
      })),
    );
    forget();
    leave();
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      {playable && (
        <CueVideo
          videoUrl={playable}
          seekRequest={seekRequest}
          onProgress={(seconds) => {
            position.current = seconds;
          }}
          onFailed={() => setFailed(true)}
        />
      )}
      <CueTrack {...{ cues, issues, selectedId }} onSelect={select} />
      {cues.length === 0 && (
        <Text color="textSecondary">
          {playable
            ? t('Play the video, and add each exercise where it begins. People can then train along.')
            : t('Add each exercise with its times in the video. People can then train along.')}
        </Text>
      )}
      <View>
        {cues.map((cue, index) => (
          <Fragment key={cue.id}>
            <CueRow
              {...{ cue, index }}
              issue={issues.get(cue.id)}
              isSelected={cue.id === selectedId}
              onPress={() => select(cue)}
            />
            {cue.id === selectedId && (
              <CueForm
                cue={cue}
                getPosition={playable ? () => position.current : null}
                onChange={change}
                onRemove={() => keep({ cues: cues.filter((one) => one !== cue) })}
              />
            )}
          </Fragment>
        ))}
      </View>
      <Button
        variant="secondary"
        icon="add"
        title={playable ? t('Add an exercise here') : t('Add an exercise')}
        onPress={add}
      />
      <Button size="lg" title={t('Save')} disabled={issues.size > 0} onPress={save} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: spacing.lg, paddingBottom: spacing.lg, gap: spacing.md },
});
