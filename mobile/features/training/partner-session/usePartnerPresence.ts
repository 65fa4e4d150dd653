import { useExternalStore } from '#/lib/stores/useExternalStore';
import { partnerSessionState, partnerStore } from './partnerSessionState';

/** The live session as screens see it. */
export const usePartnerPresence = () => ({ ...useExternalStore(partnerSessionState), store: partnerStore });
