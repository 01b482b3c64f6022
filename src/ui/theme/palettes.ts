export type SchemeName = 'dark' | 'light';
export type AccentName = 'mint' | 'blue' | 'neon' | 'terracotta';

/** Colours that stay the same whatever accent the member picks. */
export const palettes = {
  dark: {
    aiAccent: '#a78bfa',
    aiAccentSoft: 'rgba(167,139,250,0.16)',
    aiText: '#bba7fc',
    success: '#00f098',
    successSoft: 'rgba(0,240,152,0.14)',
    successText: '#00f098',
    warning: '#e89820',
    warningSoft: 'rgba(232,152,32,0.16)',
    warningText: '#f0a63a',
    dataProtein: '#60a5fa',
    dataCarbs: '#2dd4bf',
    dataFat: '#a5b4fc',
    orange: '#ff7a59',
    pink: '#f472b6',
    cyan: '#22d3ee',
    infoSurface: '#13263a',
    infoBorder: '#24436e',
    aiSurface: '#1e1833',
    aiBorder: '#3f2d65',
    brandNavy: '#132b4b',
    brandMark: '#ffffff',
  },
  light: {
    aiAccent: '#6d28d9',
    aiAccentSoft: 'rgba(109,40,217,0.10)',
    aiText: '#6d28d9',
    success: '#00875f',
    successSoft: 'rgba(0,135,95,0.10)',
    successText: '#006f4f',
    warning: '#b26b00',
    warningSoft: 'rgba(178,107,0,0.12)',
    warningText: '#875100',
    dataProtein: '#2563eb',
    dataCarbs: '#0f766e',
    dataFat: '#4f46e5',
    orange: '#c2410c',
    pink: '#be185d',
    cyan: '#0e738f',
    infoSurface: '#eaf4fb',
    infoBorder: '#b7d6ee',
    aiSurface: '#f3effd',
    aiBorder: '#d6c8f5',
    brandNavy: '#132b4b',
    brandMark: '#000000',
  },
};

/** What the accent picker shows: a swatch, and the check mark on it. The app itself is never drawn in these. */
export const accentPalettes: Record<
  SchemeName,
  Record<AccentName, { accent: string; textOnAccent: string }>
> = {
  dark: {
    mint: { accent: '#70D4A8', textOnAccent: '#0A0A0A' },
    blue: { accent: '#0090e0', textOnAccent: '#04121c' },
    neon: { accent: '#39FF14', textOnAccent: '#04120A' },
    terracotta: { accent: '#E2725B', textOnAccent: '#1A0A06' },
  },
  light: {
    mint: { accent: '#70D4A8', textOnAccent: '#0A0A0A' },
    blue: { accent: '#0077c2', textOnAccent: '#ffffff' },
    neon: { accent: '#39FF14', textOnAccent: '#0A0A0A' },
    terracotta: { accent: '#C2553F', textOnAccent: '#ffffff' },
  },
};

type Column = [mint: string, blue: string, neon: string, terracotta: string];

const dark = {
  primary: ['#8dd5b2', '#9ccbfb', '#a6d395', '#ffb4a5'],
  onPrimary: ['#003826', '#003354', '#13380a', '#561f13'],
  primaryContainer: ['#005138', '#0f4a73', '#294f1f', '#733427'],
  onPrimaryContainer: ['#a8f2ce', '#cee5ff', '#c1efaf', '#ffdad3'],
  secondary: ['#b3ccbd', '#b9c8da', '#bbcbb1', '#e7bdb4'],
  onSecondary: ['#1f352a', '#243240', '#273421', '#442a24'],
  secondaryContainer: ['#354b40', '#3a4857', '#3d4b37', '#5d3f39'],
  onSecondaryContainer: ['#cfe9d9', '#d5e4f7', '#d7e8cc', '#ffdad3'],
  tertiary: ['#a5ccdf', '#d3bfe6', '#a0cfd1', '#dcc48c'],
  onTertiary: ['#073543', '#392a49', '#003739', '#3d2f04'],
  tertiaryContainer: ['#244c5b', '#504061', '#1e4e50', '#554519'],
  onTertiaryContainer: ['#c1e9fb', '#efdbff', '#bcebee', '#f9e0a6'],
  error: ['#ffb4ab', '#ffb4ab', '#ffb4ab', '#ffb4ab'],
  onError: ['#690005', '#690005', '#690005', '#690005'],
  errorContainer: ['#93000a', '#93000a', '#93000a', '#93000a'],
  onErrorContainer: ['#ffdad6', '#ffdad6', '#ffdad6', '#ffdad6'],
  surface: ['#0f1511', '#101418', '#11140f', '#1a1110'],
  onSurface: ['#dee4de', '#e0e2e8', '#e1e4da', '#f1dfdb'],
  surfaceVariant: ['#404943', '#42474e', '#43483f', '#534340'],
  onSurfaceVariant: ['#bfc9c2', '#c2c7cf', '#c3c8bc', '#d8c2bd'],
  surfaceContainerLowest: ['#0a0f0c', '#0b0f12', '#0c0f0a', '#140c0a'],
  surfaceContainerLow: ['#171d1a', '#181c20', '#191d17', '#231917'],
  surfaceContainer: ['#1b211d', '#1c2024', '#1d211b', '#271d1b'],
  surfaceContainerHigh: ['#252b28', '#272a2f', '#272b25', '#322826'],
  surfaceContainerHighest: ['#303632', '#323539', '#32362f', '#3d3230'],
  inverseSurface: ['#dee4de', '#e0e2e8', '#e1e4da', '#f1dfdb'],
  inverseOnSurface: ['#2c322e', '#2d3135', '#2e322b', '#392e2c'],
  inversePrimary: ['#206a4e', '#30628c', '#416835', '#904b3d'],
  outline: ['#8a938c', '#8c9199', '#8d9387', '#a08c88'],
  outlineVariant: ['#404943', '#42474e', '#43483f', '#534340'],
  shadow: ['#000000', '#000000', '#000000', '#000000'],
  scrim: ['#000000', '#000000', '#000000', '#000000'],
} satisfies Record<string, Column>;

const light = {
  primary: ['#206a4e', '#30628c', '#416835', '#904b3d'],
  onPrimary: ['#ffffff', '#ffffff', '#ffffff', '#ffffff'],
  primaryContainer: ['#a8f2ce', '#cee5ff', '#c1efaf', '#ffdad3'],
  onPrimaryContainer: ['#005138', '#0f4a73', '#294f1f', '#733427'],
  secondary: ['#4d6357', '#52606f', '#54634d', '#775750'],
  onSecondary: ['#ffffff', '#ffffff', '#ffffff', '#ffffff'],
  secondaryContainer: ['#cfe9d9', '#d5e4f7', '#d7e8cc', '#ffdad3'],
  onSecondaryContainer: ['#354b40', '#3a4857', '#3d4b37', '#5d3f39'],
  tertiary: ['#3d6373', '#68587a', '#386668', '#6e5c2e'],
  onTertiary: ['#ffffff', '#ffffff', '#ffffff', '#ffffff'],
  tertiaryContainer: ['#c1e9fb', '#efdbff', '#bcebee', '#f9e0a6'],
  onTertiaryContainer: ['#244c5b', '#504061', '#1e4e50', '#554519'],
  error: ['#ba1a1a', '#ba1a1a', '#ba1a1a', '#ba1a1a'],
  onError: ['#ffffff', '#ffffff', '#ffffff', '#ffffff'],
  errorContainer: ['#ffdad6', '#ffdad6', '#ffdad6', '#ffdad6'],
  onErrorContainer: ['#93000a', '#93000a', '#93000a', '#93000a'],
  surface: ['#f5fbf5', '#f7f9ff', '#f8fbf0', '#fff8f6'],
  onSurface: ['#171d1a', '#181c20', '#191d17', '#231917'],
  surfaceVariant: ['#dbe5dd', '#dee3eb', '#dfe4d7', '#f5ddd9'],
  onSurfaceVariant: ['#404943', '#42474e', '#43483f', '#534340'],
  surfaceContainerLowest: ['#ffffff', '#ffffff', '#ffffff', '#ffffff'],
  surfaceContainerLow: ['#eff5ef', '#f1f3f9', '#f2f5eb', '#fff0ee'],
  surfaceContainer: ['#eaefe9', '#eceef3', '#ecefe5', '#fceae6'],
  surfaceContainerHigh: ['#e4eae4', '#e6e8ee', '#e6e9df', '#f7e4e1'],
  surfaceContainerHighest: ['#dee4de', '#e0e2e8', '#e1e4da', '#f1dfdb'],
  inverseSurface: ['#2c322e', '#2d3135', '#2e322b', '#392e2c'],
  inverseOnSurface: ['#edf2ec', '#eff1f6', '#eff2e8', '#ffede9'],
  inversePrimary: ['#8dd5b2', '#9ccbfb', '#a6d395', '#ffb4a5'],
  outline: ['#707973', '#72777f', '#73796e', '#85736f'],
  outlineVariant: ['#bfc9c2', '#c2c7cf', '#c3c8bc', '#d8c2bd'],
  shadow: ['#000000', '#000000', '#000000', '#000000'],
  scrim: ['#000000', '#000000', '#000000', '#000000'],
} satisfies Record<string, Column>;

type MaterialRole = keyof typeof dark;
export type MaterialRoles = Record<MaterialRole, string>;

const column = (table: Record<MaterialRole, Column>, index: 0 | 1 | 2 | 3) =>
  Object.fromEntries(Object.entries(table).map(([role, values]) => [role, values[index]])) as MaterialRoles;

const byAccent = (table: Record<MaterialRole, Column>): Record<AccentName, MaterialRoles> => ({
  mint: column(table, 0),
  blue: column(table, 1),
  neon: column(table, 2),
  terracotta: column(table, 3),
});

export const m3Schemes: Record<SchemeName, Record<AccentName, MaterialRoles>> = {
  dark: byAccent(dark),
  light: byAccent(light),
};
