import { StyleSheet } from 'react-native';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';

export function BodyText({ text }: { text: string }) {
  return <Text style={useStyles().text}>{text}</Text>;
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.body, fontSize: 13, lineHeight: 19, color: colors.textSecondary },
  }),
);
