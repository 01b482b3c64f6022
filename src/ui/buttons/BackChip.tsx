import { StyleSheet } from 'react-native';
import { Icon } from '../Icon';
import { radius, themed, touch } from '../theme/theme';
import { PressSurface } from './PressSurface';

type BackChipProps = { label: string; onPress: () => void; iconSize?: number };

const SIZE = 32;

/** The small back control of pages without a header. */
export function BackChip({ label, onPress, iconSize = 16 }: BackChipProps) {
  const styles = useStyles();
  return (
    <PressSurface
      once
      aria-label={label}
      onPress={onPress}
      hitSlop={(touch.min - SIZE) / 2}
      radius={radius.sm}
      ringOffset={3}
      pressedOpacity={0.7}
      style={styles.chip}
      contentStyle={styles.content}
    >
      <Icon name="chevron-left" size={iconSize} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    chip: { alignSelf: 'flex-start', width: SIZE, height: SIZE, backgroundColor: colors.surface },
    content: { alignItems: 'center', justifyContent: 'center' },
  }),
);
