const { env } = process;

const ICON_COLOR = '#132b4b';

/** Links to the server's own domain that lead into the app: a forgotten password and invitations. */
const linkFilters = (host) => ({
  action: 'VIEW',
  autoVerify: true,
  category: ['BROWSABLE', 'DEFAULT'],
  data: [
    { path: '/reset-password' },
    { path: '/join' },
    { pathPrefix: '/join/' },
    { pathPattern: '/gym/..*' },
    { pathPattern: '/r/..*' },
  ].map((place) => ({ scheme: 'https', host, ...place })),
});

/** What the app may read in Health Connect, as Android names it. */
const HEALTH_DATA = [
  'STEPS',
  'ACTIVE_CALORIES_BURNED',
  'RESTING_HEART_RATE',
  'HEART_RATE',
  'HEART_RATE_VARIABILITY',
  'SLEEP',
  'OXYGEN_SATURATION',
  'WEIGHT',
  'BLOOD_PRESSURE',
  'VO2_MAX',
  'EXERCISE',
  'DISTANCE',
  'BODY_FAT',
  'RESPIRATORY_RATE',
];

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: 'Quvera',
  slug: 'quvera',
  version: require('./package.json').version,
  scheme: 'quvera',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  platforms: ['android', 'web'],
  android: {
    package: 'in.quvera.app',
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: ICON_COLOR },
    // Seen from the starting window's end until the script has drawn something, where Android has a white page.
    backgroundColor: ICON_COLOR,
    // A store takes no upload whose number it has seen.
    versionCode: Number(env.QUVERA_VERSION_CODE || 1),
    intentFilters: env.QUVERA_LINK_DOMAIN ? [linkFilters(env.QUVERA_LINK_DOMAIN)] : [],
    // What a member tells the app stays on the phone; a cloud backup would take it elsewhere.
    allowBackup: false,
    permissions: [
      // Without them Android lets a sleeping phone ring late. The first is for Android 13 and later, the other for 12.
      'android.permission.USE_EXACT_ALARM',
      'android.permission.SCHEDULE_EXACT_ALARM',
      ...HEALTH_DATA.map((name) => `android.permission.health.READ_${name}`),
    ],
    // Asked for by libraries for things this app never does.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.RECORD_AUDIO',
    ],
  },
  web: { output: 'single', bundler: 'metro', favicon: './assets/favicon.png' },
  plugins: [
    'expo-font',
    // Its own rules would let other modules' settings go to a new phone.
    ['expo-secure-store', { configureAndroidBackup: false }],
    './plugins/withNoTransfer',
    // Android fills whatever the picture covers with one colour, and takes the app's own icon, a full square, without it.
    ['expo-notifications', { icon: './assets/notification-icon.png', color: ICON_COLOR }],
    'react-native-health-connect',
    './plugins/withLinks',
    // Health Connect's own library needs Android 8.
    ['expo-build-properties', { android: { minSdkVersion: 26 } }],
    ['./plugins/withDeviceStorageSize', { megabytes: 50 }],
    './plugins/withStartingWindow',
    './plugins/withTextWidths',
    [
      'react-native-android-widget',
      {
        widgets: [
          {
            name: 'TodayWidget',
            label: 'Today',
            description: "Today's workout, your water and your protein",
            minWidth: '250dp',
            minHeight: '110dp',
            targetCellWidth: 4,
            targetCellHeight: 2,
            resizeMode: 'horizontal|vertical',
            // A picture of the address /widget in a build with test tools.
            previewImage: './assets/widget-preview.png',
            // Or yesterday's day would stand there until the app is opened.
            updatePeriodMillis: 60 * 60_000,
          },
        ],
      },
    ],
  ],
  extra: {
    // The phone build needs a full address; in the browser the app asks the server it came from.
    apiUrl: env.QUVERA_API_URL || '',
    supportEmail: env.QUVERA_SUPPORT_EMAIL ?? 'support@quvera.example',
    mapUrl: env.QUVERA_MAP_URL || 'https://maps.google.com/',
    whatsAppUrl: env.QUVERA_WHATSAPP_URL || 'https://wa.me/',
    exercisePicturesUrl: (env.QUVERA_EXERCISE_PICTURES_URL || '').replace(/\/+$/, ''),
    checkoutScriptUrl: env.QUVERA_CHECKOUT_SCRIPT_URL || '',
    releaseFlags: {
      QUVERA_PROFESSIONAL_MARKETPLACE_ENABLED: env.QUVERA_PROFESSIONAL_MARKETPLACE_ENABLED,
      QUVERA_PARTNER_PROGRAMS_ENABLED: env.QUVERA_PARTNER_PROGRAMS_ENABLED,
      QUVERA_GAMIFICATION_ENABLED: env.QUVERA_GAMIFICATION_ENABLED,
    },
    testTools: env.QUVERA_TEST_TOOLS === '1',
  },
};
