import { mixHex } from '@corvanta/shared/src/colour/mixHex';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyState } from '#/components/kit/EmptyState';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';

interface UnbuiltProps {
  title: string;
  /** What the place will hold, as a whole sentence. */
  line: string;
  accent: string;
  icon: ReactNode;
  children?: ReactNode;
}

/** Stands where a part of the app will be, and says so. */
export function Unbuilt({ title, line, accent, icon, children }: UnbuiltProps) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  return (
    <View style={styles.fill}>
      <EmptyState
        title={t(title)}
        message={`${t(line)} ${t("This part isn't ready yet.")}`}
        visual={
          <View style={[styles.disc, { backgroundColor: mixHex(background, accent, 0.14) }]}>{icon}</View>
        }
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: 96,
    height: 96,
    borderRadius: 48,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 12,
  },
});
