import { useEffect, useMemo, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Recipe } from '../../../../api/nutrition/recipes';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { useScreenFrame } from '../../../../ui/screen/screenFrame';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../../ui/theme/theme';
import { hasVideo, stepClip } from '../../../../ui/video/videoClip';
import type { CookTimer } from './cookTimer';
import { ingredientsInStep } from './ingredientsInStep';
import { StepVideo } from './StepVideo';
import { stepTimerSeconds } from './stepTimerSeconds';
import { TimerPill } from './TimerPill';

type CookingStepProps = {
  recipe: Recipe;
  steps: readonly string[];
  /** Counted from 0. */
  place: number;
  onPlace: (place: number) => void;
  timer: CookTimer;
  onTimer: (timer: CookTimer) => void;
  isVideoShown: boolean;
  onToggleVideo: () => void;
};

/** One step, in letters that can be read from the stove. */
export function CookingStep({
  recipe,
  steps,
  place,
  onPlace,
  timer,
  onTimer,
  isVideoShown,
  onToggleVideo,
}: CookingStepProps) {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const text = steps[place] ?? '';
  const { ingredients, video } = recipe;
  const seconds = useMemo(() => stepTimerSeconds(text), [text]);
  const used = useMemo(() => ingredientsInStep(text, ingredients ?? []), [text, ingredients]);
  const clip = useMemo(() => stepClip(video, place), [video, place]);
  const scroll = useRef<ScrollView>(null);
  // The page itself stays, so that a screen reader tells the new step and a playing video goes on.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step begins at its top
  useEffect(() => scroll.current?.scrollTo({ y: 0, animated: false }), [place]);
  return (
    <>
      <ScrollView
        ref={scroll}
        showsVerticalScrollIndicator={false}
        style={screenFrame.room}
        contentContainerStyle={styles.body}
      >
        <Text style={styles.number}>
          {translate('ui.fuel.recipeCookMode.stepOf', { current: place + 1, total: steps.length })}
        </Text>
        <Text role="heading" aria-level={1} aria-live="polite" style={styles.text}>
          {text}
        </Text>
        {!!seconds && <TimerPill stepSeconds={seconds} timer={timer} onChange={onTimer} />}
        {clip && hasVideo(recipe) && (
          <StepVideo
            recipe={recipe}
            step={place + 1}
            clip={clip}
            isShown={isVideoShown}
            onToggle={onToggleVideo}
          />
        )}
        {used.length > 0 && (
          <View style={styles.used}>
            <Text role="heading" aria-level={2} style={styles.usedHeading}>
              {translate('ui.fuel.recipeCookMode.usedInStep')}
            </Text>
            <View style={styles.tiles}>
              {used.map(({ name, quantity }, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: a recipe may name an ingredient twice
                <Text key={index} style={styles.tile}>
                  {name} <Text style={styles.quantity}>{quantity}</Text>
                </Text>
              ))}
            </View>
          </View>
        )}
      </ScrollView>
      <View style={styles.footer}>
        <Button
          variant="secondary"
          label={translate('ui.fuel.recipeCookMode.previous')}
          disabled={place === 0}
          onPress={() => onPlace(place - 1)}
          style={styles.button}
        />
        <Button
          label={translate(
            place === steps.length - 1 ? 'ui.fuel.recipeCookMode.finish' : 'ui.fuel.recipeCookMode.nextStep',
          )}
          onPress={() => onPlace(place + 1)}
          style={styles.button}
        />
      </View>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    body: { gap: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing.xl },
    number: { ...typography.label, fontSize: 16, letterSpacing: 1, color: colors.accentText },
    text: {
      fontFamily: fonts.displaySemi,
      fontSize: 28,
      lineHeight: 38,
      marginTop: -spacing.sm,
      color: colors.textPrimary,
    },
    used: { gap: 12 },
    usedHeading: { ...typography.label, letterSpacing: 1, color: colors.textSecondary },
    tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    tile: {
      fontFamily: fonts.bodySemi,
      fontSize: 17,
      lineHeight: 24,
      paddingHorizontal: 14,
      paddingVertical: 10,
      borderRadius: radius.md,
      overflow: 'hidden',
      color: colors.textPrimary,
      backgroundColor: colors.surface,
    },
    quantity: { fontFamily: fonts.body, color: colors.textSecondary },
    footer: { flexDirection: 'row', gap: 12, paddingVertical: 12 },
    // A floury hand presses with a knuckle.
    button: { flex: 1, minHeight: 64 },
  }),
);
