import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ListedPhoto } from '../../../api/progress/progressPhotos';
import { useTranslate } from '../../../i18n/useTranslate';
import { FocusRing } from '../../../ui/buttons/FocusRing';
import { keyControl } from '../../../ui/buttons/keyControl';
import { useFocusState } from '../../../ui/buttons/useFocusState';
import { useChartWidth } from '../../../ui/charts/useChartWidth';
import { dragArea } from '../../../ui/pickers/dragArea';
import { sliderRole } from '../../../ui/pickers/sliderRole';
import { valueAfter, valueByKey } from '../../../ui/pickers/sliderScale';
import { useFingerAcross } from '../../../ui/pickers/useFingerAcross';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed } from '../../../ui/theme/theme';
import { PhotoPicture } from './PhotoPicture';

type Side = { photo: ListedPhoto; label: string; caption?: string };

type BeforeAfterSliderProps = { before: Side; after: Side };

/** In percent of the width, for those who move it without a finger. */
const STEPS = { min: 0, max: 100, step: 5 };

/** Two pictures in one place, with a line between them that can be dragged. */
export function BeforeAfterSlider({ before, after }: BeforeAfterSliderProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { focused, focusProps } = useFocusState();
  const [width, setWidth] = useState(0);
  const [percent, setPercent] = useState(50);
  const x = (width * percent) / 100;
  // In a wide window, too, more than the middle of a body has to be seen.
  const height = Math.max(280, 0.75 * useChartWidth());
  const responders = useFingerAcross((across) =>
    setPercent(Math.min(100, Math.max(0, (across / (width || 1)) * 100))),
  );
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      {...responders}
      onMoveShouldSetResponder={() => true}
      {...focusProps}
      {...keyControl((key) => {
        const next = valueByKey(key, percent, STEPS);
        if (next !== undefined) setPercent(next);
        return next !== undefined;
      })}
      accessible
      {...sliderRole}
      aria-label={translate('ui.components.beforeAfterSlider.a11y', {
        before: before.label,
        after: after.label,
      })}
      aria-valuemin={STEPS.min}
      aria-valuemax={STEPS.max}
      aria-valuenow={Math.round(percent)}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        setPercent(valueAfter(percent, nativeEvent.actionName === 'increment' ? 1 : -1, STEPS))
      }
      style={[styles.slider, { height }, dragArea.anyDirection]}
    >
      <View style={styles.frame}>
        <Picture photo={before.photo} />
        {/* A mask that moves to the right, and in it the picture by as much to the left: neither is laid out anew. */}
        <View style={[styles.mask, { transform: [{ translateX: x }] }]}>
          <View style={[styles.whole, { transform: [{ translateX: -x }] }]}>
            <Picture photo={after.photo} />
          </View>
        </View>
        <View style={[styles.line, { transform: [{ translateX: x - LINE / 2 }] }]} />
        <View
          style={[
            styles.handle,
            {
              transform: [{ translateX: Math.min(Math.max(x - HANDLE / 2, 0), Math.max(width - HANDLE, 0)) }],
            },
          ]}
        >
          <Text maxFontSizeMultiplier={1} style={styles.arrows}>
            ‹ ›
          </Text>
        </View>
        <View style={[styles.chips, styles.top]}>
          <PictureChip text={before.label} />
          <PictureChip text={after.label} isLatest />
        </View>
        <View style={[styles.chips, styles.bottom]}>
          {before.caption ? <PictureChip text={before.caption} /> : <View />}
          {after.caption ? <PictureChip text={after.caption} /> : null}
        </View>
      </View>
      <FocusRing visible={focused} radius={radius.md} offset={2} />
    </View>
  );
}

/** Left alone while the line is dragged, as are the words on it. */
const Picture = memo(function Picture({ photo }: { photo: ListedPhoto }) {
  return <PhotoPicture photo={photo} style={pictureStyle} />;
});

const PictureChip = memo(function PictureChip({
  text,
  isLatest = false,
}: {
  text: string;
  isLatest?: boolean;
}) {
  const styles = useStyles();
  return (
    <View style={[styles.chip, isLatest && styles.latestChip]}>
      <Text maxFontSizeMultiplier={1.3} style={[styles.chipText, isLatest && styles.latestText]}>
        {text}
      </Text>
    </View>
  );
});

const pictureStyle = { position: 'absolute', width: '100%', height: '100%' } as const;

const LINE = 2;
const HANDLE = 30;

const useStyles = themed((colors) =>
  StyleSheet.create({
    slider: { borderRadius: radius.md },
    frame: {
      flex: 1,
      overflow: 'hidden',
      borderRadius: radius.md,
      backgroundColor: '#000000',
      pointerEvents: 'none',
    },
    whole: { width: '100%', height: '100%' },
    mask: { position: 'absolute', width: '100%', height: '100%', overflow: 'hidden' },
    line: {
      position: 'absolute',
      top: 0,
      bottom: 0,
      left: 0,
      width: LINE,
      backgroundColor: colors.textPrimary,
    },
    handle: {
      position: 'absolute',
      top: '50%',
      left: 0,
      width: HANDLE,
      height: HANDLE,
      marginTop: -HANDLE / 2,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: HANDLE / 2,
      backgroundColor: colors.textPrimary,
    },
    arrows: { fontFamily: fonts.bodyBold, fontSize: 13, color: colors.background },
    chips: {
      position: 'absolute',
      left: spacing.sm,
      right: spacing.sm,
      flexDirection: 'row',
      justifyContent: 'space-between',
      gap: spacing.sm,
    },
    top: { top: spacing.sm },
    bottom: { bottom: spacing.sm },
    chip: {
      flexShrink: 1,
      paddingVertical: 3,
      paddingHorizontal: spacing.sm,
      borderRadius: radius.sm,
      backgroundColor: 'rgba(0, 0, 0, 0.6)',
    },
    latestChip: { backgroundColor: colors.accent },
    chipText: { fontFamily: fonts.bodySemi, fontSize: 12, lineHeight: 16, color: '#ffffff' },
    latestText: { color: colors.textOnAccent },
  }),
);
