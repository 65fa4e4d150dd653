import { StyleSheet } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { runPlanNotice } from '../syncRunPlan';

/** What the person has to know of their plan, until they save it again. */
export function PlanNotice() {
  const { t } = useLocalization();
  const notice = useExternalStore(runPlanNotice);
  return (
    notice && (
      <Card style={styles.notice}>
        <Icon name="alert-circle" color="warning" />
        <LiveRegion role="alert" style={styles.text}>
          <Text>{t(notice)}</Text>
        </LiveRegion>
      </Card>
    )
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', gap: spacing.md },
  text: { flex: 1 },
});
