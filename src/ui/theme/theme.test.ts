import { render } from '@testing-library/react-native';
import { createElement, memo } from 'react';
import {
  applyTheme,
  type ColorRoles,
  colors,
  getScheme,
  getThemeVersion,
  m3Schemes,
  normalizeAccent,
  type SchemeName,
  ThemeContext,
  type ThemeContextValue,
  themed,
} from './theme';

const DEFAULT_THEME: ThemeContextValue = {
  accentColor: 'mint',
  colors,
  mode: 'system',
  scheme: 'dark',
  version: 0,
  setMode: () => {},
};

test('each change of scheme or accent, and nothing else, raises the version and rewrites the one colour object', () => {
  const held = colors;
  expect([getScheme(), getThemeVersion(), held.accent, held.background]).toEqual([
    'dark',
    0,
    '#8dd5b2',
    '#0f1511',
  ]);

  expect(applyTheme('dark')).toBe(0);
  expect(applyTheme('light', 'mint')).toBe(1);
  expect(applyTheme('light', 'terracotta')).toBe(2);
  expect(applyTheme('light', 'terracotta')).toBe(2);

  expect(getScheme()).toBe('light');
  expect(held).toMatchObject({
    background: '#fff8f6',
    surface: '#fceae6',
    overlay: '#00000052',
    ripple: '#2319171A',
    success: '#00875f',
  });
});

test('every role is a colour in every scheme and accent', () => {
  for (const scheme of ['dark', 'light'] as const) {
    for (const accent of ['mint', 'blue', 'neon', 'terracotta'] as const) {
      applyTheme(scheme, accent);
      const values = Object.values(colors);
      expect(values).toHaveLength(72);
      expect(values.filter((value) => !/^(#([\da-f]{6}){1}([\da-f]{2})?|rgba\(.+\))$/i.test(value))).toEqual(
        [],
      );
      expect(colors.surface).toBe(m3Schemes[scheme][accent].surfaceContainer);
    }
  }
});

const makeStyles = jest.fn(({ textPrimary }: ColorRoles) => ({ title: { color: textPrimary } }));
const useStyles = themed(makeStyles);
const drawn: ReturnType<typeof useStyles>[] = [];
const Reader = memo(() => {
  drawn.push(useStyles());
  return null;
});

test('what is made from the colours is made once for each theme, and anew in everything that draws with it', () => {
  const tree = (scheme: SchemeName) => {
    applyTheme(scheme);
    const theme = { ...DEFAULT_THEME, scheme, colors: { ...colors } };
    return createElement(ThemeContext, { value: theme }, createElement(Reader), createElement(Reader));
  };
  const { rerender } = render(tree('dark'));
  const inDark = colors.textPrimary;
  rerender(tree('light'));
  expect(drawn.map(({ title }) => title.color)).toEqual([
    inDark,
    inDark,
    colors.textPrimary,
    colors.textPrimary,
  ]);
  expect(colors.textPrimary).not.toBe(inDark);
  expect(makeStyles).toHaveBeenCalledTimes(2);
});

test.each([
  ['blue', 'blue'],
  ['green', 'neon'],
  ['yellow', 'terracotta'],
  ['red', 'terracotta'],
  ['Blue', 'mint'],
  ['', 'mint'],
  [null, 'mint'],
])('a stored accent of %p is shown as %s', (stored, shown) => expect(normalizeAccent(stored)).toBe(shown));
