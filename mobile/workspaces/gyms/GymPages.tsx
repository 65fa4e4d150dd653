import { phrase } from '@corvanta/shared/src/localization/phrase';
import { useMemo } from 'react';
import { useActiveContext } from '#/features/gyms/world/gymsStore';
import { FeatureSections } from '#/shell/workspace-shell/FeatureSections';
import { GymMenuButton } from './GymMenuButton';
import { createGymsConfig, gymName } from './gymsConfig';

/** The tabs of a gym as the sections of a screen. */
export function GymPages({ onBack }: { onBack: () => void }) {
  const context = useActiveContext();
  const config = useMemo(() => createGymsConfig(context), [context]);
  return (
    <FeatureSections
      key={context?.id}
      config={config}
      workspaceKey="gyms"
      title={context?.kind === 'gym' ? gymName(context.name) : phrase('Gyms')}
      initialTab={config.defaultTab}
      sections={config.tabs.map(({ key, label }) => ({ value: key, label }))}
      onBack={onBack}
      headerAction={<GymMenuButton />}
    />
  );
}
