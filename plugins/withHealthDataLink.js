const { withMainActivity } = require('expo/config-plugins');

const IMPORTS = `import android.content.Intent
import android.net.Uri
`;

const AS_LINK = `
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

  override fun onNewIntent(intent: Intent) {
    turnIntoLink(intent)
    super.onNewIntent(intent)
  }
`;

const insertBefore = (text, place, added) => {
  if (!text.includes(place)) throw new Error(`The main activity has no "${place.trim()}" any more.`);
  return text.replace(place, `${added}${place}`);
};

/** "Privacy policy" in Health Connect's question opens the page that tells what the app reads. */
module.exports = (config) =>
  withMainActivity(config, (activity) => {
    const { contents } = activity.modResults;
    if (contents.includes(AS_LINK)) return activity;
    const withImports = insertBefore(contents, 'import android.os.Build\n', IMPORTS);
    const withStart = insertBefore(
      withImports,
      '    super.onCreate(null)\n',
      '    intent?.let(::turnIntoLink)\n',
    );
    activity.modResults.contents = insertBefore(
      withStart,
      '\n  /**\n   * Returns the name of the main',
      AS_LINK,
    );
    return activity;
  });
