import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, themed, touch } from '../../../ui/theme/theme';

type DiscardButtonProps = { isDiscarding: boolean; onPress: () => void };

/** Quiet, and at the end of everything: nobody should come upon it by chance. */
export function DiscardButton({ isDiscarding, onPress }: DiscardButtonProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <PressSurface
      disabled={isDiscarding}
      onPress={onPress}
      radius={radius.pill}
      pressedOpacity={0.7}
      contentStyle={styles.content}
    >
      <Text style={styles.label}>
        {translate(
          isDiscarding ? 'ui.train.activeWorkout.discarding' : 'ui.train.activeWorkout.abandonWorkout',
        )}
      </Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    content: { alignItems: 'center', justifyContent: 'center', minHeight: touch.min },
    label: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.dangerText },
  }),
);
