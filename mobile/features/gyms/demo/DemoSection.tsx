import type { RunGymContext } from '../world/GymWorld';
import type { GymSectionKey } from '../world/gymSections';
import { useGymsStore } from '../world/gymsStore';
import { DemoClasses } from './classes/DemoClasses';
import { DemoFloor } from './floor/DemoFloor';
import { DemoMembers } from './members/DemoMembers';
import { DemoTeam } from './members/DemoTeam';

interface DemoSectionProps {
  tab: 'floor' | 'classes' | 'members' | 'team';
  context: RunGymContext;
  onOpenSection: (section: GymSectionKey) => void;
}

/** A tab of a gym that doesn't exist. */
export function DemoSection({ tab, context, onOpenSection }: DemoSectionProps) {
  const gym = useGymsStore().gyms.find(({ id }) => id === context.gymId);
  if (!gym) return null;
  switch (tab) {
    case 'floor':
      return <DemoFloor gym={gym} onOpenSection={onOpenSection} />;
    case 'classes':
      return <DemoClasses gym={gym} />;
    case 'members':
      return <DemoMembers gym={gym} />;
    case 'team':
      return <DemoTeam gym={gym} />;
  }
}
