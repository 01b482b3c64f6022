const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

/**
 * Since Android 15 a text breaks its lines where the ink of its letters ends. React Native measures them without what
 * reaches over their edge, as many Indian letters do: the last word would go to a line that has no room, and be gone.
 */
module.exports = (config) =>
  withAndroidStyles(config, (styles) => {
    styles.modResults = AndroidConfig.Styles.assignStylesValue(styles.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
      targetApi: '35',
    });
    return styles;
  });
