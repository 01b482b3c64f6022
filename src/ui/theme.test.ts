import { applyTheme, colors, getScheme, getThemeVersion, m3Schemes, normalizeAccent, themed } from './theme';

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

test('a themed value is built at its first read, and once more after any number of theme changes', () => {
  const factory = jest.fn(() => Object.freeze({ title: { color: colors.textPrimary } }));
  const styles = themed(factory);
  applyTheme('dark', 'blue');
  applyTheme('light', 'blue');
  expect(factory).not.toHaveBeenCalled();

  const { title } = styles;
  expect(title.color).toBe(colors.textPrimary);
  expect(styles.title).toBe(title);
  expect('title' in styles).toBe(true);
  expect({ ...styles }).toEqual({ title });
  expect(factory).toHaveBeenCalledTimes(1);

  applyTheme('dark', 'blue');
  expect(styles.title.color).toBe(colors.textPrimary);
  expect(factory).toHaveBeenCalledTimes(2);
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
