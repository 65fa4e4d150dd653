import { phrase } from '@corvanta/shared/src/localization/phrase';
import { Unbuilt } from '#/shell/chrome/Unbuilt';
import { HandshakeIcon } from '#/shell/glyphs/HandshakeIcon';
import { COACHING_ACCENT } from '#/shell/workspaces/coaching';
import { practicePlaces } from './practicePlaces';

/** The squads that a coach leads. */
export function CoachSquads() {
  const { squads: Squads } = practicePlaces.use();
  if (Squads) return <Squads />;
  return (
    <Unbuilt
      line={phrase('Your clients together: who trains, who cheers, and what you tell them all.')}
      accent={COACHING_ACCENT}
      icon={<HandshakeIcon size={44} color={COACHING_ACCENT} />}
    />
  );
}
