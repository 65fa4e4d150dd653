import { updateCoachingProgramTimeOff } from '@corvanta/shared/src/api/client/updateCoachingProgramTimeOff.generated';
import { refusalCode } from '@corvanta/shared/src/coaching/coachingAssignments';
import type { ProgramTimeOff, TimeOffPeriod } from '@corvanta/shared/src/training/programs/programTimeOff';
import { timeOffProblem } from '@corvanta/shared/src/training/programs/timeOffEditing';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDraft } from '#/components/draft/useDraft';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Problem } from '#/components/feedback/Problem';
import { FormInput } from '#/components/inputs/FormInput';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { PillBadge } from '#/components/pill/PillBadge';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLeaveSheet } from '#/components/sheet/sheetContexts';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { timeOffDay } from '#/features/training/programs/timeOffTexts';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { CoachingGuideButton } from '../../data/CoachingGuideButton';
import { DateRow } from '../../data/DateRow';
import { useRefreshCoaching } from '../../data/useRefreshCoaching';
import { useProgramTimeOffToday, useSavedTimeOff } from './programTimeOffReads';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface ProgramTimeOffEditorProps {
  visible: boolean;
  onClose: () => void;
  clientId: string;
  programId: string;
  /** Today where the client is. */
  clientDay: string;
}

/** Plans the breaks of a client's program. Nothing counts before it is saved. */
export function ProgramTimeOffEditor({ visible, onClose, ...about }: ProgramTimeOffEditorProps) {
  const { t } = useLocalization();
  const { data, error, mutate } = useSavedTimeOff(about.clientId, about.programId, visible);
  const saved = data?.data;
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Time off')}
      headerRight={
        <View style={styles.guide}>
          <CoachingGuideButton topic="time-off" />
        </View>
      }
      keyboardAvoiding
    >
      {saved ? (
        <Breaks {...about} saved={saved} reload={mutate} />
      ) : (
        <View style={styles.page}>
          {error ? (
            <ErrorState title={t('The breaks could not be loaded')} onRetry={() => mutate()} />
          ) : (
            <Bone height={96} borderRadius={16} />
          )}
        </View>
      )}
    </BottomSheet>
  );
}

interface BreaksProps {
  clientId: string;
  programId: string;
  clientDay: string;
  saved: ProgramTimeOff;
  reload: () => Promise<unknown>;
}

type Periods = Readonly<Record<string, TimeOffPeriod | undefined>>;

function Breaks({ clientId, programId, clientDay, saved, reload }: BreaksProps) {
  const { t } = useLocalization();
  const { refreshAllCoachingReads } = useRefreshCoaching();
  const leave = useLeaveSheet();
  const stored: Periods = Object.fromEntries(
    (saved.periods ?? []).map((period) => [period.timeOffId, period]),
  );
  const {
    fields,
    change,
    forget,
    isChanged: hasChanged,
    draftId,
  } = useDraft(`client:${clientId}:timeOff:${programId}`, stored);
  const { guard, isBusy } = useSubmitGuard(draftId);
  const periods = Object.values(fields).flatMap((period) => period ?? []);
  const [openId, setOpenId] = useState<string | null>(null);
  const problem = timeOffProblem(periods);
  const current = useProgramTimeOffToday(clientId, programId);

  const add = () => {
    const timeOffId = createUuidV4();
    change({ [timeOffId]: { timeOffId, title: '', startDate: clientDay, resumeOn: null } });
    setOpenId(timeOffId);
  };
  const save = () =>
    guard(async (once) => {
      // Days are counted where the client is, not the coach.
      const timeOff = { expectedVersion: saved.version ?? 0, timeZone: saved.timeZone, periods };
      try {
        await updateCoachingProgramTimeOff(clientId, programId, timeOff, { once });
        haptics.success();
        toast.success(t('Time off saved'));
        if (forget()) leave();
        await refreshAllCoachingReads().catch(reportUnexpected);
      } catch (failure) {
        if (refusalCode(failure) === 'time_off_changed') await reload();
        toast.error(coachingErrorMessage(failure, t('Couldn’t save the time off. Try again.')));
      }
    });

  return (
    <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      {periods.length === 0 && (
        <EmptyState
          compact
          icon="umbrella-outline"
          title={t('No breaks planned')}
          message={t('A holiday, an illness or a trip: training waits, and goes on by itself.')}
        />
      )}
      {periods.map((period) => (
        <Break
          key={period.timeOffId}
          period={period}
          clientDay={clientDay}
          isNow={period.timeOffId === current?.timeOffId}
          isOpen={period.timeOffId === openId}
          onOpen={() => setOpenId(period.timeOffId === openId ? null : period.timeOffId)}
          onChange={(changes) => change({ [period.timeOffId]: { ...period, ...changes } })}
          onRemove={() => change({ [period.timeOffId]: undefined })}
        />
      ))}
      <Button variant="secondary" icon="add" title={t('Add a break')} onPress={add} />
      {problem && <Problem align="center">{t(problem)}</Problem>}
      {(hasChanged || periods.length > 0) && (
        <Button
          size="lg"
          title={t('Save')}
          loading={isBusy}
          disabled={!hasChanged || problem !== null}
          onPress={save}
        />
      )}
    </ScrollView>
  );
}

interface BreakProps {
  period: TimeOffPeriod;
  clientDay: string;
  /** It is in force today, whatever is written here. */
  isNow: boolean;
  isOpen: boolean;
  onOpen: () => void;
  onChange: (changes: Partial<TimeOffPeriod>) => void;
  onRemove: () => void;
}

const LONGEST_TITLE = 80;

function Break({ period, clientDay, isNow, isOpen, onOpen, onChange, onRemove }: BreakProps) {
  const { t } = useLocalization();
  const describe = useDescribeTimeOff();
  const [calendar, setCalendar] = useState<'start' | 'resume' | null>(null);
  const { title, startDate, resumeOn = null } = period;
  const name = title?.trim() || t('Time off');
  const range = { start: startDate, end: resumeOn };
  const toggle = (one: 'start' | 'resume') => () => setCalendar(calendar === one ? null : one);
  return (
    <Card padding="p-3" style={styles.break}>
      <View style={styles.line}>
        <PressableOpacity
          accessibilityLabel={name}
          accessibilityState={{ expanded: isOpen }}
          onPress={onOpen}
          style={styles.texts}
        >
          <Text variant="h4">{name}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {describe(period, clientDay)}
          </Text>
        </PressableOpacity>
        {isNow && <PillBadge size="sm" label={t('Now')} />}
        <IconHitboxButton accessibilityLabel={t('Remove {name}', { name })} onPress={onRemove}>
          <Icon name="trash-outline" size={20} color="textSecondary" />
        </IconHitboxButton>
      </View>
      {isOpen && (
        <>
          <FormInput
            label={t('What for')}
            placeholder={t('Holiday, illness, travel…')}
            value={title ?? ''}
            onChangeText={(text) => onChange({ title: text })}
            maxLength={LONGEST_TITLE}
          />
          <DateRow
            label={t('First day off')}
            value={startDate}
            range={range}
            isOpen={calendar === 'start'}
            onToggle={toggle('start')}
            onChange={(day) => {
              onChange({ startDate: day });
              setCalendar('resume');
            }}
          />
          <DateRow
            label={t('Training resumes')}
            value={resumeOn}
            range={range}
            isOpen={calendar === 'resume'}
            onToggle={toggle('resume')}
            onChange={(day) => {
              onChange({ resumeOn: day });
              setCalendar(null);
            }}
          />
          {resumeOn && (
            <Button
              variant="outline"
              title={t('Leave the end open')}
              onPress={() => onChange({ resumeOn: null })}
            />
          )}
        </>
      )}
    </Card>
  );
}

/** "Starts Tue, Jun 3, back Mon, Jun 9" */
function useDescribeTimeOff() {
  const { t, language } = useLocalization();
  return ({ startDate, resumeOn }: TimeOffPeriod, today: string): string => {
    const start = timeOffDay(startDate, language);
    const back = resumeOn && timeOffDay(resumeOn, language);
    if (startDate > today) {
      return back
        ? t('Starts {start}, back {back}', { start, back })
        : t('Starts {start}, no resume date yet', { start });
    }
    return back
      ? t('Off since {start}, back {back}', { start, back })
      : t('Off since {start}, no resume date yet', { start });
  };
}

const styles = StyleSheet.create({
  // The button is larger than the sheet's own, beside which it stands.
  guide: { marginVertical: -6 },
  page: { gap: spacing.md, padding: spacing.lg, paddingBottom: spacing.xl },
  break: { gap: spacing.sm },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  texts: { flex: 1, minHeight: 44, justifyContent: 'center' },
});
