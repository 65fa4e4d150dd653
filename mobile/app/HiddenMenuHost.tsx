import { useEffect, useState } from 'react';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { isKeypadWanted } from '#/shell/requests/debugKeypad';
import { useSecretDebugCode } from '#/features/debug/access/useSecretDebugCode';
import { profilePlaces } from '#/features/people/profile/profilePlaces';
import { usePerfDebugFlag } from '#/lib/flags/perfDebugFlags';
import { useIsAdmin } from '#/lib/session/useIsAdmin';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { fetchHiddenParts } from './routes/hidden';

const Keypad = createLazyPart(async () => (await fetchHiddenParts()).SecretDebugKeypadSheet);
const LabSheet = createLazyPart(async () => (await fetchHiddenParts()).UserLabSheet);
const FpsOverlay = createLazyPart(async () => (await fetchHiddenParts()).FpsOverlay);

/** The ways to the hidden menu, and what it shows over other screens. Nothing of it is fetched before. */
export function HiddenMenuHost() {
  const navigation = useRootStackNavigation();
  const openMenu = () => navigation.navigate('DebugMenu');
  useSecretDebugCode(openMenu);
  const isEntering = useExternalStore(isKeypadWanted);
  const hasEntered = useWasTrue(isEntering);
  const [showsFps] = usePerfDebugFlag('showFpsOverlay');
  return (
    <>
      {hasEntered && (
        <Keypad visible={isEntering} onClose={() => isKeypadWanted.set(false)} onOpen={openMenu} />
      )}
      <ProfileLab />
      {showsFps && <FpsOverlay />}
    </>
  );
}

/** On the profiles of others, administrators see their devices. */
function ProfileLab() {
  const isAdmin = useIsAdmin();
  const [person, setPerson] = useState<{ creatorProfileId: string; displayName: string } | null>(null);
  const [openings, setOpenings] = useState(0);
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    if (!isAdmin) return undefined;
    return profilePlaces.fill({
      openLab(creatorProfileId, displayName) {
        setPerson({ creatorProfileId, displayName });
        setOpenings((count) => count + 1);
        setOpen(true);
      },
    });
  }, [isAdmin]);
  // Each opening begins anew, with nothing of the last person.
  return (
    isAdmin &&
    person && <LabSheet key={openings} {...person} visible={isOpen} onClose={() => setOpen(false)} />
  );
}

/** A sheet stays mounted once it was open, or it would vanish in place of sliding away. */
function useWasTrue(value: boolean): boolean {
  const [was, setWas] = useState(value);
  if (value && !was) setWas(true);
  return was;
}
