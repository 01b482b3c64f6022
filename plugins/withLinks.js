const { withMainActivity } = require('expo/config-plugins');

const IMPORTS = `import android.content.Intent
import android.net.Uri
`;

const AT_START = `    // A window that Android makes anew, or opens from the recent apps, has what an earlier one was opened for.
    val opening = intent?.takeIf {
      savedInstanceState == null && it.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY == 0
    }
    if (opening == null) intent = Intent(Intent.ACTION_MAIN) else turnIntoLink(opening)
`;

const LATER = `
  override fun onNewIntent(intent: Intent) {
    turnIntoLink(intent)
    // The script asks for it at its start, where Android had ended the app and only kept its place.
    setIntent(intent)
    super.onNewIntent(intent)
  }

  /** The script only hears of links. With these actions Health Connect asks what the app reads, and why. */
  private fun turnIntoLink(intent: Intent) {
    when (intent.action) {
      "androidx.health.ACTION_SHOW_PERMISSIONS_RATIONALE",
      "android.intent.action.VIEW_PERMISSION_USAGE" -> {
        intent.action = Intent.ACTION_VIEW
        intent.data = Uri.parse("quvera://recovery/health-connect")
      }
    }
  }
`;

const insertBefore = (text, place, added) => {
  if (!text.includes(place)) throw new Error(`The main activity has no "${place.trim()}" any more.`);
  return text.replace(place, `${added}${place}`);
};

/**
 * Each link that opens the app is followed, and only once. "Privacy policy" in Health Connect's question counts as one: it
 * leads to the page that tells what the app reads.
 */
module.exports = (config) =>
  withMainActivity(config, (activity) => {
    const { contents } = activity.modResults;
    if (contents.includes(LATER)) return activity;
    const withImports = insertBefore(contents, 'import android.os.Build\n', IMPORTS);
    const withStart = insertBefore(withImports, '    super.onCreate(null)\n', AT_START);
    activity.modResults.contents = insertBefore(
      withStart,
      '\n  /**\n   * Returns the name of the main',
      LATER,
    );
    return activity;
  });
