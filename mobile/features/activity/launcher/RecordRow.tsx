import { type ActivityRecord, getGradientColors } from '@corvanta/shared/src/activity/catalogue';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';
import { ListItem } from '#/components/kit/ListItem';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useSessionDraft } from '../recording/sessionDrafts';
import { navigateToActivityRecorder } from './navigateToActivityRecorder';
import { recordSubtitle, recordTitle, underWayText } from './recordTexts';

interface RecordRowProps {
  activity: ActivityRecord;
  lastStartedAt: string | undefined;
}

const TILE = 44;

/** Opens an activity's recorder, and tells when it was last used. */
export function RecordRow({ activity, lastStartedAt }: RecordRowProps) {
  const { t, language } = useLocalization();
  const today = useToday();
  const draft = useSessionDraft(activity.id);
  const navigation = useRootStackNavigation();
  return (
    <ListItem
      leading={<ActivityIcon name={activity.id} size={TILE} gradient={tileGradient(activity.id)} />}
      title={t(recordTitle(activity))}
      subtitle={t(draft ? underWayText(draft) : recordSubtitle(activity.id, lastStartedAt, today, language))}
      showChevron
      onPress={() => navigateToActivityRecorder(navigation, activity.id)}
    />
  );
}

/** Climbing's own colours are too close to those of its neighbours. */
const tileGradient = (id: string) => getGradientColors(id === 'climbing' ? 'archery' : id);
