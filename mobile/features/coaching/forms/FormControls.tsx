import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Button } from '#/components/kit/Button';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface FormRowActionProps {
  label: string;
  accessibilityLabel?: string;
  onPress: () => unknown;
  disabled?: boolean;
}

/** A word to press in a row. */
export const FormRowAction = ({
  label,
  accessibilityLabel = label,
  onPress,
  disabled = false,
}: FormRowActionProps) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityLabel={accessibilityLabel}
    accessibilityState={{ disabled }}
    disabled={disabled}
    hitSlop={6}
    onPress={() => void onPress()}
    style={[styles.action, disabled && styles.faded]}
  >
    <Text variant="label" color="textSecondary">
      {label}
    </Text>
  </PressableOpacity>
);

/** Something to know before going on. */
export function FormNotice({ children, actions }: { children: string; actions?: ReactNode }) {
  const { colors, themeShape } = useMobileTheme();
  return (
    <LiveRegion
      role="alert"
      style={[styles.notice, { borderColor: colors.border, borderRadius: themeShape.radii.md }]}
    >
      <Text>{children}</Text>
      {actions && <View style={styles.actions}>{actions}</View>}
    </LiveRegion>
  );
}

interface NoticeButtonProps {
  title: string;
  onPress: () => unknown;
  loading?: boolean;
  disabled?: boolean;
}

export const NoticeButton = (props: NoticeButtonProps) => <Button {...props} flex={1} variant="outline" />;

export function UnsupportedBlock() {
  const { t } = useLocalization();
  return (
    <FormNotice>
      {t('This part of the form uses a question type this version of Corvanta cannot show.')}
    </FormNotice>
  );
}

interface FormPagerProps {
  page: number;
  lastPage: number;
  onPage: (page: number) => void;
}

export function FormPager({ page, lastPage, onPage }: FormPagerProps) {
  const { t } = useLocalization();
  if (lastPage <= 1) return null;
  return (
    <View style={styles.pager}>
      <FormRowAction
        label={t('Previous')}
        accessibilityLabel={t('Previous page')}
        disabled={page <= 1}
        onPress={() => onPage(page - 1)}
      />
      <Text variant="bodySmall" color="textTertiary" style={styles.even}>
        {t('Page {page} of {lastPage}', { page, lastPage })}
      </Text>
      <FormRowAction
        label={t('Next')}
        accessibilityLabel={t('Next page')}
        disabled={page >= lastPage}
        onPress={() => onPage(page + 1)}
      />
    </View>
  );
}

interface OptionRowProps {
  label: string;
  selected: boolean;
  multiple: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** One answer to choose, alone or with others. */
export function OptionRow({ label, selected, multiple, disabled = false, onPress }: OptionRowProps) {
  const icon = multiple
    ? selected
      ? 'checkbox'
      : 'square-outline'
    : selected
      ? 'radio-button-on'
      : 'radio-button-off';
  return (
    <PressableOpacity
      accessibilityRole={multiple ? 'checkbox' : 'radio'}
      accessibilityLabel={label}
      accessibilityState={{ checked: selected, disabled }}
      disabled={disabled}
      haptic="selection"
      onPress={onPress}
      style={[styles.option, disabled && styles.dimmed]}
    >
      <Icon name={icon} size={22} color={selected ? 'text' : 'textTertiary'} />
      <Text style={styles.label}>{label}</Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  action: { minHeight: 36, justifyContent: 'center' },
  faded: { opacity: 0.4 },
  dimmed: { opacity: 0.5 },
  notice: { borderWidth: 1, padding: spacing.md, gap: spacing.md },
  actions: { flexDirection: 'row', gap: spacing.sm },
  pager: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  even: { fontVariant: ['tabular-nums'] },
  option: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 44 },
  label: { flex: 1 },
});
