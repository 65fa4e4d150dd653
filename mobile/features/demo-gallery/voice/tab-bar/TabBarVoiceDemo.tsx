/*
 * Plays the stage with its voice tab bar, and lays the food screen's bar over it.
 */
import { VoiceDemoStage } from '../stage/VoiceDemoStage';
import { FoodVoiceBar } from './FoodVoiceBar';
import { VoiceTabBar } from './VoiceTabBar';

export const TabBarVoiceDemo = ({ onClose }: { onClose: () => void }) => (
  <VoiceDemoStage onClose={onClose} renderTabBar={() => <VoiceTabBar />} overlay={<FoodVoiceBar />} />
);
