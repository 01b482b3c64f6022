import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { TextInput } from '../fields/TextInput';
import { fonts, typography } from '../theme/theme';
import { Text } from './Text';

const drawn = (shown: ReactElement, found: string | RegExp) => {
  render(shown);
  const { fontFamily, fontWeight, letterSpacing, lineHeight } = StyleSheet.flatten(
    screen.getByText(found).props.style,
  );
  return { face: fontFamily ?? null, fontWeight, letterSpacing, lineHeight };
};

test.each([
  ['Morning run', typography.caption, fonts.bodyMedium, undefined, 0.5, 18],
  ['सुबह की दौड़', typography.caption, null, '500', 0, 19],
  ['Quvera: ಸ್ಟ್ರೆಂತ್', typography.h2, null, '600', 0, 35],
  ['உடற்பயிற்சி', typography.h2, null, '600', 0, 30],
  ['உடற்பயிற்சி', typography.body, null, '400', 0, 24],
])('%s', (text, style, face, fontWeight, letterSpacing, lineHeight) => {
  const expected = { face, fontWeight, letterSpacing, lineHeight };
  expect(drawn(<Text style={style}>{text}</Text>, text)).toEqual(expected);
  render(<TextInput aria-label="Name" value={text} style={style} />);
  const input = StyleSheet.flatten(screen.getByLabelText('Name').props.style);
  expect(input).toMatchObject({ letterSpacing, lineHeight });
  expect([input.fontFamily ?? null, input.fontWeight]).toEqual([face, fontWeight]);
});

// A phone would draw a word that keeps its face in the weight of the words around it, or lose the face.
test.each([
  ['Set by ', 'प्रिया', '700'],
  ['प्रिया ने तय किया: ', 'Priya', '700'],
  ['Set by ', 'Priya', undefined],
])('%s%s: texts within a text are drawn alike', (around, within, fontWeight) => {
  const text = (
    <Text style={typography.body}>
      {around}
      <Text style={{ fontFamily: fonts.bodyBold }}>{within}</Text>
    </Text>
  );
  expect(drawn(text, within)).toMatchObject({ face: fontWeight ? null : fonts.bodyBold, fontWeight });
  expect(drawn(text, new RegExp(around.trim()))).toMatchObject({ face: fontWeight ? null : fonts.body });
});
