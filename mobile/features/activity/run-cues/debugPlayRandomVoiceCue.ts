import {
  buildFinishAnnouncement,
  buildPauseAnnouncement,
  buildResumeAnnouncement,
  buildSplitAnnouncement,
  buildStartAnnouncement,
} from '@corvanta/shared/src/activity/recording/runAnnouncements';
import { speakWords } from './voice/speak';
import type { VoiceCueSetting } from './voiceCueSetting';

/** Says one of the recorder's announcements with made-up figures, to hear how they sound. Returns what it was. */
export function debugPlayRandomVoiceCue(setting: VoiceCueSetting, random = Math.random): string {
  const units = random() < 0.5 ? 'imperial' : 'metric';
  const metric = random() < 0.5 ? 'pace' : 'speed';
  const figures = {
    units,
    metric,
    elapsedSec: Math.floor(240 + random() * 6960),
    avgPaceSecPerKm: 240 + random() * 240,
    avgSpeedKmh: 8 + random() * 24,
  } as const;
  const announcements = [
    { name: 'Start', words: buildStartAnnouncement() },
    { name: 'Pause', words: buildPauseAnnouncement(false) },
    { name: 'Auto-pause', words: buildPauseAnnouncement(true) },
    { name: 'Resume', words: buildResumeAnnouncement() },
    {
      name: 'Split',
      words: buildSplitAnnouncement({ ...figures, splitIndex: Math.floor(1 + random() * 13) }),
    },
    { name: 'Finish', words: buildFinishAnnouncement({ ...figures, distanceM: 800 + random() * 24_200 }) },
  ];
  const announcement = announcements[Math.floor(random() * announcements.length)];
  void speakWords(announcement?.words ?? [], setting);
  return [announcement?.name, setting, units, metric].join(' · ');
}
