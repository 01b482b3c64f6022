import type { StyleProp, TextStyle } from 'react-native';
import { ProgressBar } from '../../../../ui/recover/ProgressBar';
import { Text } from '../../../../ui/text/Text';
import { type Progress, useProgress } from './createProgress';

type CountedTextProps<State> = {
  progress: Progress<State>;
  text: (state: State) => string;
  style?: StyleProp<TextStyle>;
};

/** Draws itself anew with the time, and nothing around it. */
export function CountedText<State>({ progress, text, style }: CountedTextProps<State>) {
  return <Text style={style}>{useProgress(progress, text)}</Text>;
}

type CountedBarProps<State> = { progress: Progress<State>; share: (state: State) => number };

export function CountedBar<State>({ progress, share }: CountedBarProps<State>) {
  return <ProgressBar progress={useProgress(progress, share)} />;
}
