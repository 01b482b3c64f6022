import { createContext, useContext } from 'react';
import { Platform, type TextStyle, type ViewStyle } from 'react-native';
import { type AccentName, type MaterialRoles, m3Schemes, palettes, type SchemeName } from './palettes';

export { type AccentName, accentPalettes, m3Schemes, palettes, type SchemeName } from './palettes';

/** The names that widgets use, each a role of the Material scheme in force. */
const aliases = (m3: MaterialRoles) => ({
  background: m3.surface,
  surface: m3.surfaceContainer,
  surfaceRaised: m3.surfaceContainerHigh,
  surfaceHigh: m3.surfaceContainerHighest,
  border: m3.outlineVariant,
  borderStrong: m3.outline,
  outline: m3.outline,
  textPrimary: m3.onSurface,
  textSecondary: m3.onSurfaceVariant,
  textMuted: m3.onSurfaceVariant,
  textOnAccent: m3.onPrimary,
  accent: m3.primary,
  accentAlt: m3.primaryContainer,
  accentSoft: m3.primaryContainer,
  accentText: m3.primary,
  danger: m3.error,
  dangerSoft: m3.errorContainer,
  dangerText: m3.error,
  focus: m3.primary,
  overlay: `${m3.scrim}52`,
  ripple: `${m3.onSurface}1A`,
});

// The aliases come last: the app's `surface` is a step above Material's, which lives on as `background`.
const schemeColors = (scheme: SchemeName, accent: AccentName) => {
  const m3 = m3Schemes[scheme][accent];
  return { ...palettes[scheme], ...m3, ...aliases(m3) };
};

export type ColorRoles = Readonly<ReturnType<typeof schemeColors>>;

/** One object for the life of the app, rewritten in place, so that any module may hold on to it. */
export const colors: ColorRoles = schemeColors('dark', 'mint');

let appliedScheme: SchemeName = 'dark';
let version = 0;

export const getScheme = () => appliedScheme;
export const getThemeVersion = () => version;

export const applyTheme = (scheme: SchemeName, accent: AccentName = 'mint') => {
  const next = schemeColors(scheme, accent);
  // No two schemes or accents share a primary colour.
  const changed = scheme !== appliedScheme || next.primary !== colors.primary;
  Object.assign(colors, next);
  appliedScheme = scheme;
  if (changed) version += 1;
  return version;
};

/** Older profiles hold accents that are no longer offered. */
export const normalizeAccent = (stored?: string | null): AccentName => {
  switch (stored) {
    case 'blue':
    case 'neon':
    case 'terracotta':
      return stored;
    case 'green':
      return 'neon';
    case 'yellow':
    case 'red':
      return 'terracotta';
    default:
      return 'mint';
  }
};

export type ThemeMode = 'light' | 'dark' | 'system';

export type ThemeContextValue = {
  accentColor: AccentName;
  colors: ColorRoles;
  mode: ThemeMode;
  scheme: SchemeName;
  version: number;
  setMode: (mode: ThemeMode) => void;
};

export const ThemeContext = createContext<ThemeContextValue>({
  accentColor: 'mint',
  colors,
  mode: 'system',
  scheme: 'dark',
  version: 0,
  setMode: () => {},
});

export const useTheme = () => useContext(ThemeContext);

/** A hook for what is made from the colours, such as a style sheet: made once for each change of theme. */
export const themed = <T>(factory: (colors: ColorRoles) => T) => {
  let built: T;
  let builtFrom: ColorRoles | undefined;
  return () => {
    const { colors: current } = useContext(ThemeContext);
    if (builtFrom !== current) {
      built = factory(current);
      builtFrom = current;
    }
    return built;
  };
};

export const spacing = { xs: 4, sm: 8, md: 16, lg: 24, xl: 32, xxl: 48 };
export const radius = { xs: 4, sm: 8, md: 12, card: 12, large: 16, lg: 20, sheet: 28, pill: 999 };
/** The smallest target a finger can be expected to hit. */
export const touch = { min: 48 };
export const layout = { screenPadding: spacing.md, maxContentWidth: 600 };
/**
 * Of a line that may wrap, what takes the room that the others leave. It doesn't shrink: a phone counts the only part that
 * grows and shrinks as if it needed no width, and squeezes it where it should get a line of its own.
 */
export const restOfLine = { flexGrow: 1, maxWidth: '100%' } as const;

/** For what is told by the colour behind its text alone: a browser's contrast theme would take that away. */
export const keepsColors = { forcedColorAdjust: 'none' } as ViewStyle;

// A browser shows letters that a face lacks, or all of them while it loads, in the next one of the list.
const face = (name: string) => (Platform.OS === 'web' ? `${name}, system-ui, sans-serif` : name);

export const fonts = {
  display: face('Inter_800ExtraBold'),
  displayBold: face('Inter_700Bold'),
  displaySemi: face('Inter_600SemiBold'),
  body: face('Inter_400Regular'),
  bodyMedium: face('Inter_500Medium'),
  bodySemi: face('Inter_600SemiBold'),
  bodyBold: face('Inter_700Bold'),
  mono: face('Inter_800ExtraBold'),
  monoSemi: face('Inter_600SemiBold'),
};

export const typography = {
  display: { fontFamily: fonts.displayBold, fontSize: 32, lineHeight: 40, letterSpacing: 0 },
  metricLarge: {
    fontFamily: fonts.mono,
    fontSize: 40,
    lineHeight: 46,
    letterSpacing: -1,
    fontVariant: ['tabular-nums'],
  },
  h1: { fontFamily: fonts.displayBold, fontSize: 24, lineHeight: 32 },
  h2: { fontFamily: fonts.displaySemi, fontSize: 22, lineHeight: 28 },
  section: { fontFamily: fonts.displayBold, fontSize: 18, lineHeight: 24, letterSpacing: -0.2 },
  h3: { fontFamily: fonts.displaySemi, fontSize: 16, lineHeight: 24, letterSpacing: 0.15 },
  body: { fontFamily: fonts.body, fontSize: 16, lineHeight: 24, letterSpacing: 0.5 },
  bodySmall: { fontFamily: fonts.body, fontSize: 14, lineHeight: 20, letterSpacing: 0.25 },
  label: { fontFamily: fonts.bodyMedium, fontSize: 14, lineHeight: 20, letterSpacing: 0.1 },
  meta: { fontFamily: fonts.body, fontSize: 13, lineHeight: 18, letterSpacing: 0.25 },
  caption: { fontFamily: fonts.bodyMedium, fontSize: 13, lineHeight: 18, letterSpacing: 0.5 },
  tabLabel: { fontFamily: fonts.bodyMedium, fontSize: 13, lineHeight: 16, letterSpacing: 0.5 },
} satisfies Record<string, TextStyle>;

export const elevation = (colors: ColorRoles): Record<'card' | 'floating', ViewStyle> => ({
  card: {},
  floating:
    Platform.OS === 'web'
      ? { boxShadow: `0 4px 8px ${colors.shadow}4D` }
      : {
          shadowColor: colors.shadow,
          shadowOpacity: 0.3,
          shadowRadius: 8,
          shadowOffset: { width: 0, height: 4 },
          elevation: 6,
        },
});
