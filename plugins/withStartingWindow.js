const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

/** Android shows this window until the app has its own: in the icon's colour, where the template has a drawing. */
module.exports = (config) =>
  withAndroidStyles(config, (styles) => {
    styles.modResults = AndroidConfig.Styles.assignStylesValue(styles.modResults, {
      add: true,
      parent: { name: 'Theme.App.SplashScreen', parent: 'AppTheme' },
      name: 'android:windowBackground',
      value: '@color/iconBackground',
    });
    return styles;
  });
