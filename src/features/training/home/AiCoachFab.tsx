import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { Circle, Defs, LinearGradient, Stop, Svg } from 'react-native-svg';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { openInTab } from '../../../navigation/openInTab';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { AiMark } from '../../../ui/marks/AiMark';
import { spacing, themed, useTheme } from '../../../ui/theme/theme';

const SIZE = 56;
const RING = 3;

/** Floats over the page and leads to the AI coach. */
export function AiCoachFab() {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  return (
    <PressSurface
      aria-label={translate('ui.train.train.askAiA11y', { brand: BRAND_NAME })}
      onPress={() => dispatch(openInTab('Recover', 'AiCoach'))}
      radius={SIZE / 2}
      pressedOpacity={0.85}
      style={styles.button}
      contentStyle={styles.content}
    >
      <Svg aria-hidden width={SIZE} height={SIZE} style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id="ai-coach-ring" x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={colors.aiAccent} />
            <Stop offset="1" stopColor={colors.accent} />
          </LinearGradient>
        </Defs>
        <Circle
          cx={SIZE / 2}
          cy={SIZE / 2}
          r={(SIZE - RING) / 2}
          fill="#000000"
          stroke="url(#ai-coach-ring)"
          strokeWidth={RING}
        />
      </Svg>
      <AiMark size={30} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    button: {
      position: 'absolute',
      right: spacing.md,
      bottom: spacing.md,
      width: SIZE,
      height: SIZE,
      boxShadow: `0 4px 12px ${colors.aiAccent}66`,
    },
    content: { alignItems: 'center', justifyContent: 'center' },
  }),
);
