import type { StyleProp, TextStyle } from 'react-native';
import { Text, type TextProps } from './Text';

type SentenceWithPartProps = {
  children: string;
  /** As it stands in the sentence. */
  part: string;
  partStyle: StyleProp<TextStyle>;
  style: TextProps['style'];
};

/** A sentence with one part in a style of its own, wherever the language puts it. */
export function SentenceWithPart({ children: sentence, part, partStyle, style }: SentenceWithPartProps) {
  const start = sentence.indexOf(part);
  if (start < 0) return <Text style={style}>{sentence}</Text>;
  return (
    <Text style={style}>
      {sentence.slice(0, start)}
      <Text style={partStyle}>{part}</Text>
      {sentence.slice(start + part.length)}
    </Text>
  );
}
