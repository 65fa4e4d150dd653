import { mealQueue } from '#/features/food/meal-tray/mealQueue';
import { type Conversation, ConversationContext } from './Conversation';
import { dock, isCallOpen, voiceCallStyle } from './dockState';
import { ownLevels } from './ownLevels';
import { AboveTabs } from './parts/AboveTabs';
import { VoiceDock } from './VoiceDock';
import { voiceAssistant } from './voiceAssistant';

const own: Conversation = {
  dock,
  isCall: voiceCallStyle,
  isCallOpen,
  levels: ownLevels,
  waitingFoods: { subscribe: mealQueue.subscribe, getSnapshot: () => mealQueue.snapshot().items.length },
  undo: () => void voiceAssistant.undo(),
  stop: voiceAssistant.stop,
  Place: AboveTabs,
};

/** The person's own conversation, over every screen. */
export const OwnVoiceDock = () => (
  <ConversationContext value={own}>
    <VoiceDock />
  </ConversationContext>
);
