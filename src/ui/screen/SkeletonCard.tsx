import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { radius, spacing, themed } from '../theme/theme';
import { Skeleton } from './Skeleton';

type SkeletonCardProps = {
  /** Bars below that of the title. */
  lines?: number;
  style?: StyleProp<ViewStyle>;
};

export function SkeletonCard({ lines = 2, style }: SkeletonCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View
      accessible
      role="progressbar"
      aria-label={translate('ui.components.skeleton.loading')}
      style={[styles.card, style]}
    >
      <Skeleton width="45%" height={18} />
      {Array.from({ length: lines }, (_, line) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the bars are all alike
        <Skeleton key={line} width={line === lines - 1 ? '70%' : '100%'} height={12} />
      ))}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      gap: 12,
      padding: spacing.md,
      borderRadius: radius.card,
      backgroundColor: colors.surface,
    },
  }),
);
