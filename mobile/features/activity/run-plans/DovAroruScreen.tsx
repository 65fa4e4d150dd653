import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { decodeRunPlan, encodeRunPlan, runPlanKey } from '@corvanta/shared/src/running/runPlanKey';
import { defaultRunPlanSettings, type RunPlanDocument } from '@corvanta/shared/src/running/runPlanSettings';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { KeyboardStickyFooter } from '#/components/docked/KeyboardStickyFooter';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { shareNativeContent } from '#/utils/shareNativeContent';
import { RunPlanEditor } from './editor/RunPlanEditor';
import { localRunPlan, useLocalRunPlan } from './localRunPlan';
import { RunPlanDetailView } from './plan/RunPlanDetailView';

export function DovAroruScreen() {
  const { plan = '' } = useRootRouteParams<'DovAroru'>() ?? {};
  const owner = useAuth().authData?.userInfo.userId ?? 'guest';
  return <DovAroruContent key={`${owner}:${plan}`} linkedKey={plan} />;
}

/** The person's own plan, or the one of a link; without either, the way to a first one. */
function DovAroruContent({ linkedKey }: { linkedKey: string }) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const { isAuthenticated } = useAuth();
  const own = useLocalRunPlan();
  const [linked] = useState(() => (linkedKey ? readLinked(linkedKey) : null));
  const [isEditing, setEditing] = useState(false);
  const [isBusy, setBusy] = useState(false);
  const [isAsking, setAsking] = useState(false);

  const save = async (document: RunPlanDocument) => {
    setBusy(true);
    try {
      await localRunPlan.update(() => encodeRunPlan(document));
      if (linkedKey) navigation.replace('DovAroru');
      setEditing(false);
    } catch {
      toast.error(t('Your plan could not be saved. Please try again.'));
    } finally {
      setBusy(false);
    }
  };
  const share = async (document: RunPlanDocument) => {
    const shared = await shareNativeContent(`${SITE_ORIGIN}/run-plan?plan=${runPlanKey(document)}`);
    if (shared === 'clipboard') toast.success(t('Link copied'));
  };

  const shown = linked ? linked.document : own.document;
  const isEditor = isEditing || (!linkedKey && own.isRead && !own.document);
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader
        title={isEditor ? t('Make a run plan') : t('Run plan')}
        right={
          shown &&
          !isEditor && (
            <>
              <ScreenHeaderButton
                icon="share-outline"
                accessibilityLabel={t('Share')}
                onPress={() => share(shown)}
              />
              {!linked && (
                <ScreenHeaderButton
                  icon="options-outline"
                  accessibilityLabel={t('Change the plan')}
                  onPress={() => setEditing(true)}
                />
              )}
            </>
          )
        }
      />
      {linked?.problem ? (
        <EmptyState icon="link-outline" title={t(phraseFromData(linked.problem))} />
      ) : isEditor ? (
        <RunPlanEditor
          initial={shown ?? newPlan()}
          isBusy={isBusy}
          onSave={(document) => void save(document)}
        />
      ) : (
        shown && <RunPlanDetailView document={shown} completedSessionIds={NONE} />
      )}
      {linked?.document && isAuthenticated && (
        <KeyboardStickyFooter>
          <View style={[pageColumn, styles.footer]}>
            <Button
              size="lg"
              title={t('Make this my plan')}
              loading={isBusy}
              onPress={() => (own.document ? setAsking(true) : save(linked.document))}
            />
          </View>
        </KeyboardStickyFooter>
      )}
      <ConfirmDialog
        open={isAsking}
        title={t('Replace your run plan?')}
        description={t('You follow one plan at a time. The runs that you have recorded stay.')}
        confirmText={t('Replace')}
        onClose={() => setAsking(false)}
        onConfirm={() => {
          setAsking(false);
          if (linked?.document) void save(linked.document);
        }}
      />
    </View>
  );
}

const NONE: ReadonlySet<string> = new Set();

const newPlan = (): RunPlanDocument => ({
  settings: { ...defaultRunPlanSettings(), version: 3 },
  reviews: [],
});

type Linked = { document: RunPlanDocument; problem?: never } | { document?: never; problem: string };

/** A link is a stranger's text. */
function readLinked(key: string): Linked {
  try {
    return { document: decodeRunPlan(key) };
  } catch (error) {
    return { problem: error instanceof Error ? error.message : String(error) };
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  footer: { paddingVertical: spacing.md },
});
