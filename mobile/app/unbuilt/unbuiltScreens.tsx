import { phrase } from '@corvanta/shared/src/localization/phrase';
import { UnbuiltScreen } from './UnbuiltScreen';

/** A line goes when its feature adds a screen in `app/routes`. */
export const unbuiltScreens = {
  WhatsNew: () => (
    <UnbuiltScreen
      title={phrase("What's New")}
      icon="sparkles-outline"
      line={phrase('What the latest version brought.')}
    />
  ),
  RateApp: () => (
    <UnbuiltScreen
      title={phrase('Rate Corvanta')}
      icon="star-outline"
      line={phrase('Tell others how you like it.')}
    />
  ),
};
