// What React Native's and Expo's native side answers on a phone that allows everything and has nothing of its own to tell.
((global) => {
  const { phone } = global;
  const { saved, screen } = phone;
  let chance = phone.seed;
  const anyByte = () => {
    chance = (chance * 16807) % 2147483647;
    return chance % 256;
  };
  /** Written so that classes may extend it. */
  function nothing() {}

  global.RN$Bridgeless = true;
  global.RN$useAlwaysAvailableJSErrorHandling = true;
  global.RN$registerCallableModule = nothing;
  global.RN$handleException = (error) => {
    phone.complain(error?.stack ?? error);
    return true;
  };
  global.nativeLoggingHook = (text, level) => level > 1 && phone.complain(text);

  /** Answers whatever it is asked: with what is known, or as something that has nothing to say. */
  const answering = (known = {}) =>
    new Proxy(known, {
      get(target, method) {
        if (method in target || typeof method !== 'string' || method === 'then') return target[method];
        target[method] = /Async$/.test(method) ? () => Promise.resolve(null) : nothing;
        return target[method];
      },
      has: () => true,
    });

  const window = {
    width: 3 * screen.width,
    height: 3 * screen.height,
    scale: 3,
    fontScale: screen.letters,
    densityDpi: 480,
  };
  const BUTTONS = ['buttonPositive', 'buttonNegative', 'buttonNeutral'];
  const constants = (values) => ({ getConstants: () => values });
  const modules = {
    PlatformConstants: constants({
      isTesting: false,
      reactNativeVersion: { major: 0, minor: 85, patch: 3, prerelease: null },
      Version: 35,
      uiMode: 'normal',
    }),
    DeviceInfo: constants({ Dimensions: { windowPhysicalPixels: window, screenPhysicalPixels: window } }),
    RNCSafeAreaContext: constants({
      initialWindowMetrics: {
        frame: { x: 0, y: 0, width: screen.width, height: screen.height },
        insets: { top: 24, left: 0, right: 0, bottom: 24 },
      },
    }),
    AppState: {
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: (answer) => setTimeout(() => answer({ app_state: 'active' })),
    },
    NativeMicrotasksCxx: { queueMicrotask: (run) => Promise.resolve().then(run) },
    NativePerformanceCxx: { now: phone.now, timeOrigin: () => 0 },
    get NativeDOMCxx() {
      return phone.places;
    },
    ImageLoader: { prefetchImage: () => Promise.resolve(true) },
    Appearance: { getColorScheme: () => (screen.dark ? 'dark' : 'light') },
    // It draws a question by itself; `answers` has what each of its buttons does.
    DialogManagerAndroid: {
      getConstants: () => ({
        buttonClicked: 'clicked',
        ...Object.fromEntries(BUTTONS.map((key) => [key, key])),
      }),
      showAlert: (question, _fail, answer) => {
        const given = BUTTONS.filter((key) => question[key]);
        phone.answers = Object.fromEntries(given.map((key) => [question[key], () => answer('clicked', key)]));
      },
    },
    IntentAndroid: { getInitialURL: () => Promise.resolve(null) },
    PlatformLocalStorage: {
      multiGet: (keys, answer) => {
        const found = keys.map((key) => [key, saved.stored[key] ?? null]);
        setTimeout(() => answer(null, found));
      },
      multiSet: (pairs, answer) => {
        for (const [key, value] of pairs) saved.stored[key] = value;
        setTimeout(() => answer(null));
      },
      multiRemove: (keys, answer) => {
        for (const key of keys) delete saved.stored[key];
        setTimeout(() => answer(null));
      },
      getAllKeys: (answer) => setTimeout(() => answer(null, Object.keys(saved.stored))),
    },
    RNCNetInfo: {
      getCurrentState: () =>
        Promise.resolve({ type: 'wifi', isConnected: true, isInternetReachable: true, details: {} }),
    },
  };
  const FOR_DEVELOPERS = ['RedBox', 'DevLoadingView', 'LogBox', 'FrameRateLogger'];
  const turboModules = {};
  global.nativeModuleProxy = {};
  global.__turboModuleProxy = (name) => {
    if (FOR_DEVELOPERS.includes(name) || /^(Expo|EX)/.test(name)) return null;
    turboModules[name] ??= answering({ getConstants: () => ({}), ...modules[name] });
    return turboModules[name];
  };

  // Written the old way: the bench's engine reads neither classes nor async functions.
  const newClass = (parent, methods) => {
    function made(given) {
      this.given = given;
    }
    made.prototype = Object.create(parent.prototype, Object.getOwnPropertyDescriptors(methods));
    made.prototype.constructor = made;
    return made;
  };
  const EventEmitter = newClass(Object, {
    addListener: () => ({ remove: nothing }),
    removeListener: nothing,
    removeAllListeners: nothing,
    emit: nothing,
    listenerCount: () => 0,
  });
  const SharedObject = newClass(EventEmitter, { release: nothing });
  const NativeResponse = newClass(SharedObject, {
    bodyUsed: false,
    statusText: '',
    url: '',
    redirected: false,
    get status() {
      return this.answer.status;
    },
    get _rawHeaders() {
      return this.answer.headers;
    },
    text() {
      return Promise.resolve(this.answer.text);
    },
  });
  const NativeRequest = newClass(SharedObject, {
    cancel: nothing,
    start(url, init, body) {
      return phone.ask(url, init, body).then((answer) => {
        this.given.answer = answer;
      });
    },
  });
  const allowed = () => Promise.resolve({ granted: true, canAskAgain: true, android: { accuracy: 'fine' } });
  const expoModules = {
    ExpoFetchModule: { NativeRequest, NativeResponse },
    ExponentConstants: { manifest: JSON.stringify(phone.config), executionEnvironment: 'bare' },
    ExpoSecureStore: {
      getValueWithKeyAsync: (key) => Promise.resolve(saved.secure[key] ?? null),
      setValueWithKeyAsync: (value, key) => {
        saved.secure[key] = value;
        return Promise.resolve();
      },
      deleteValueWithKeyAsync: (key) => {
        delete saved.secure[key];
        return Promise.resolve();
      },
    },
    ExpoCamera: { getCameraPermissionsAsync: allowed, requestCameraPermissionsAsync: allowed },
    ExpoLocation: {
      getForegroundPermissionsAsync: allowed,
      getProviderStatusAsync: () => Promise.resolve({ gpsAvailable: true }),
    },
    ExpoAsset: { downloadAsync: (url) => Promise.resolve(url) },
    ExpoFileSystem: {
      FileSystemFile: SharedObject,
    },
    ExpoCrypto: {
      getRandomValues: (list) => {
        for (const place of list.keys()) list[place] = anyByte();
      },
    },
  };
  const NOT_THERE = ['NativeModulesProxy', 'ExpoGo', 'ExpoUpdates', 'ExpoDomWebViewModule'];
  global.expo = {
    EventEmitter,
    SharedObject,
    SharedRef: SharedObject,
    NativeModule: EventEmitter,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    uuidv4: () => '00000000-0000-4000-8000-000000000000'.replace(/0/g, () => (anyByte() % 16).toString(16)),
    modules: new Proxy(
      {},
      {
        get(made, name) {
          if (typeof name !== 'string' || NOT_THERE.includes(name)) return undefined;
          made[name] ??= answering(Object.assign(new EventEmitter(), expoModules[name]));
          return made[name];
        },
      },
    ),
  };
})(globalThis);
