import { StyleSheet, View } from 'react-native';
import type { Recipe } from '../../../../api/nutrition/recipes';
import type { VideoAsset } from '../../../../api/videoAsset';
import { useTranslate } from '../../../../i18n/useTranslate';
import { LabelSurface } from '../../../../ui/buttons/LabelSurface';
import { Icon } from '../../../../ui/Icon';
import { fonts, radius, spacing, themed, touch, useTheme } from '../../../../ui/theme/theme';
import { MediaVideo as RecipeVideo } from '../../../../ui/video/MediaVideo';
import { clipLengthLabel, type VideoClip } from '../../../../ui/video/videoClip';

type StepVideoProps = {
  recipe: Recipe & { video: VideoAsset };
  step: number;
  clip: VideoClip;
  isShown: boolean;
  onToggle: () => void;
};

export function StepVideo({ recipe, step, clip, isShown, onToggle }: StepVideoProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const length = clipLengthLabel(clip.endSec - clip.startSec);
  return (
    <View style={styles.video}>
      <LabelSurface
        label={
          isShown
            ? translate('ui.fuel.recipeCookMode.hideVideo')
            : translate('ui.fuel.recipeCookMode.watchStep', { length })
        }
        aria-label={
          isShown
            ? translate('ui.fuel.recipeCookMode.hideVideoA11y')
            : translate('ui.fuel.recipeCookMode.watchStepA11y', { length })
        }
        mark={<Icon name={isShown ? 'x' : 'play'} size={20} color={colors.accentText} />}
        onPress={onToggle}
        radius={radius.pill}
        pressedOpacity={0.8}
        style={styles.toggle}
        labelStyle={styles.label}
      />
      {isShown && (
        <View style={styles.frame}>
          <RecipeVideo
            video={recipe.video}
            aspectRatio={16 / 10}
            poster={recipe.imageUrl}
            clip={clip}
            loop
            autoPlay
            label={translate('ui.fuel.recipeCookMode.stepVideo', { step })}
          />
        </View>
      )}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    video: { gap: 12 },
    toggle: { alignSelf: 'flex-start', minHeight: touch.min + 8, backgroundColor: colors.surface },
    label: { fontFamily: fonts.bodySemi, fontSize: 17, lineHeight: 24, color: colors.accentText },
    frame: { borderRadius: radius.large, overflow: 'hidden', marginBottom: spacing.xs },
  }),
);
