const { AndroidConfig, withAndroidManifest, withMainActivity } = require('expo/config-plugins');

/**
 * Android begins the page anew when one of these changes, and React Native takes down all screens then, with what was typed.
 * The app follows them by itself.
 */
const CHANGES = ['fontScale', 'density', 'locale', 'layoutDirection', 'fontWeightAdjustment'];

const keepScreens = (config) =>
  withAndroidManifest(config, (project) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const known = activity.$['android:configChanges']?.split('|') ?? [];
    activity.$['android:configChanges'] = [...new Set([...known, ...CHANGES])].join('|');
    return project;
  });

const IMPORTS = `import android.content.Intent
import expo.modules.quickactions.ExpoQuickActionsModule
import expo.modules.quickactions.QuickActionsSingleton
`;

const BEFORE_CREATION = `    // Android brings back an app that it has ended, with the link that once opened it.
    if (savedInstanceState != null) intent = Intent(Intent.ACTION_MAIN)
`;

const OPENINGS = `
  /** A link or a shortcut may come before React Native is ready, which then asks for the one that opened the app. */
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    QuickActionsSingleton.launchAction = ExpoQuickActionsModule.convertShortcutIntent(intent)
    super.onNewIntent(intent)
  }

  /** It has been followed by now. The app may begin anew in the same activity. */
  override fun onStop() {
    super.onStop()
    intent = Intent(Intent.ACTION_MAIN)
    QuickActionsSingleton.launchAction = null
  }
`;

/** Puts a text before or after one that the generated file must have. */
function insert(source, place, text, isBefore = false) {
  const at = source.indexOf(place);
  if (at < 0) throw new Error(`The generated MainActivity has no “${place.trim()}”.`);
  const index = isBefore ? at : at + place.length;
  return source.slice(0, index) + text + source.slice(index);
}

const followOpenings = (config) =>
  withMainActivity(config, (project) => {
    let { contents } = project.modResults;
    contents = insert(contents, 'import android.os.Build\n', IMPORTS, true);
    contents = insert(contents, '    super.onCreate(null)\n', BEFORE_CREATION, true);
    contents = insert(contents, '    super.onCreate(null)\n  }\n', OPENINGS);
    project.modResults.contents = contents;
    return project;
  });

/** What the app needs of Android's own project, which is generated. */
module.exports = (config) => followOpenings(keepScreens(config));
