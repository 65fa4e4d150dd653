import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { COACHING_GUIDE_TITLE, coachingGuideLink, type CoachingGuideTopic } from './coachingGuide';

/** Opens the guide at what the page around it is about. */
export function CoachingGuideButton({ topic }: { topic: CoachingGuideTopic }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const title = t(COACHING_GUIDE_TITLE);
  return (
    <ScreenHeaderButton
      icon="help-circle-outline"
      accessibilityLabel={title}
      onPress={() => navigation.navigate('WebView', { url: coachingGuideLink(topic), title })}
    />
  );
}
