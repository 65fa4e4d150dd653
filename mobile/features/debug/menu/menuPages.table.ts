import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { ComponentType } from 'react';
import type { IconName } from '#/components/type/Icon';
import { DesignMenu } from './pages/DesignMenu';
import { DeviceMenu } from './pages/DeviceMenu';
import { OnboardingMenu } from './pages/OnboardingMenu';
import { ReleasesMenu } from './pages/ReleasesMenu';
import { SocialMenu } from './pages/SocialMenu';
import { TrainingMenu } from './pages/TrainingMenu';
import { VoiceMenu } from './pages/VoiceMenu';

/** What each page of the hidden menu is called, with the tools of one area of the app. */
export const MENU_PAGES: readonly {
  id: string;
  title: Phrase;
  subtitle: string;
  icon: IconName;
  Page: ComponentType;
}[] = [
  {
    id: 'onboarding',
    title: phrase('Onboarding'),
    subtitle: 'First pages, tours and falling tiles',
    icon: 'hand-left-outline',
    Page: OnboardingMenu,
  },
  {
    id: 'releases',
    title: phrase('Releases'),
    subtitle: 'Updates, news and the review card',
    icon: 'rocket-outline',
    Page: ReleasesMenu,
  },
  {
    id: 'training',
    title: phrase('Training'),
    subtitle: 'Records on the device, their sync, benchmarks',
    icon: 'barbell-outline',
    Page: TrainingMenu,
  },
  {
    id: 'social',
    title: phrase('Social'),
    subtitle: 'Share cards, the inbox, made-up company',
    icon: 'people-outline',
    Page: SocialMenu,
  },
  {
    id: 'voice',
    title: phrase('Voice'),
    subtitle: 'A call with Ziv, and what runners hear',
    icon: 'mic-outline',
    Page: VoiceMenu,
  },
  {
    id: 'design',
    title: phrase('Design'),
    subtitle: 'The gallery, and labs that compare looks',
    icon: 'color-palette-outline',
    Page: DesignMenu,
  },
  {
    id: 'device',
    title: phrase('Device'),
    subtitle: 'Version, session, log and reports',
    icon: 'phone-portrait-outline',
    Page: DeviceMenu,
  },
];
