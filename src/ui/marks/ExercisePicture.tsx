import { Image, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../Icon';
import { radius, themed, useTheme } from '../theme/theme';

type ExercisePictureProps = {
  url: string | null | undefined;
  size?: number;
  /** In place of a missing picture. */
  icon?: IconName;
  iconSize?: number;
};

/** At the start of an exercise's row. */
export function ExercisePicture({ url, size = 44, icon = 'dumbbell', iconSize }: ExercisePictureProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const square = [styles.square, { width: size, height: size }];
  if (url) return <Image source={{ uri: url }} accessible={false} style={square} />;
  return (
    <View style={square}>
      <Icon name={icon} size={iconSize} color={colors.accentText} />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    square: {
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.md,
      backgroundColor: colors.surfaceHigh,
    },
  }),
);
