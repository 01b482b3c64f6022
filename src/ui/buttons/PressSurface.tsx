import { type ReactNode, useState } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '../theme/theme';
import { FocusRing, withoutOutline } from './FocusRing';
import { HitSlop } from './HitSlop';
import { Pressable, type PressableProps } from './Pressable';
import { spokenHint } from './spokenHint';
import { unsaid } from './unsaid';
import { useFocusState } from './useFocusState';

type PressSurfaceProps = Omit<PressableProps, 'android_ripple' | 'children' | 'onPressIn' | 'style'> & {
  children: ReactNode;
  /** Corner radius of the shape: the ripple stays within it, the focus ring runs around it. */
  radius: number;
  /** How far the focus ring stands off the shape; a negative one lies inside, where nothing can clip it. */
  ringOffset?: number;
  ripple?: PressableProps['android_ripple'];
  /** Also says so, in the way of its role. */
  selected?: boolean;
  pressedOpacity: number;
  /** The shape itself: place, size and colours. */
  style?: StyleProp<ViewStyle>;
  /** How the content is laid out in the shape. */
  contentStyle?: StyleProp<ViewStyle>;
};

/** What the app's pressable shapes have in common. It speaks all that it shows, unless a hint says what is worth hearing. */
export function PressSurface({
  role = 'button',
  children,
  radius,
  ripple,
  selected,
  pressedOpacity,
  ringOffset,
  style,
  contentStyle,
  accessibilityHint,
  ...props
}: PressSurfaceProps) {
  const { colors } = useTheme();
  const [pressed, setPressed] = useState(false);
  const { focused, focusProps } = useFocusState(props.onFocus, props.onBlur);
  const name = props['aria-label'];
  const hint = accessibilityHint ?? (name && unsaid(children, name));
  const shape = StyleSheet.flatten(style) ?? {};
  const { borderWidth = 0, minHeight } = shape;
  return (
    <View
      style={[
        styles.shape,
        { borderRadius: radius },
        Platform.OS === 'web' && shape.backgroundColor && styles.edge,
        style,
        pressed && { opacity: pressedOpacity },
      ]}
    >
      <Pressable
        {...props}
        role={role}
        {...focusProps}
        {...spokenHint(hint)}
        {...(selected !== undefined && chosenProps(role, selected))}
        {...(Platform.OS === 'web' && role !== 'button' && pressedBySpace(props))}
        onPressIn={() => setPressed(true)}
        onPressOut={(event) => {
          setPressed(false);
          props.onPressOut?.(event);
        }}
        // Only a ripple in the foreground is clipped to round corners.
        android_ripple={{ color: colors.ripple, foreground: !ripple?.borderless, ...ripple }}
        style={[
          styles.content,
          hasSize(shape) && styles.filling,
          !borderWidth && styles.limited,
          // Lies over the border, which would otherwise take its width off the target.
          { minHeight, margin: -borderWidth, borderWidth, borderRadius: radius },
          Platform.OS !== 'web' && !ripple?.borderless && styles.clipped,
          contentStyle,
        ]}
      >
        <HitSlop slop={props.hitSlop} border={borderWidth} />
        {children}
      </Pressable>
      <FocusRing visible={focused} radius={radius} offset={ringOffset} />
    </View>
  );
}

/**
 * Whether the shape may be larger than what it shows, which then fills it. In any other nothing may grow: React Native's old
 * faults, which `StrictLayout` turns off, would make it as high as the whole page.
 */
const hasSize = ({ width, height, flex, flexGrow, alignSelf, position }: ViewStyle) =>
  [width, height, flex, flexGrow].some((size) => size !== undefined) ||
  alignSelf === 'stretch' ||
  position === 'absolute';

/** An answer is checked, a tab selected; in a browser a selected button counts as a pressed one. */
const chosenProps = (role: PressableProps['role'], selected: boolean) => {
  const checked = (role === 'radio' || role === 'checkbox') && { 'aria-checked': selected };
  if (Platform.OS !== 'web') return { 'aria-selected': selected, ...checked };
  return checked || { [role === 'button' ? 'aria-pressed' : 'aria-selected']: selected };
};

// In a browser, React Native lets the space bar work buttons only.
const pressedBySpace = ({ disabled, onPress }: PressableProps) => ({
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key !== ' ') return;
    event.preventDefault();
    if (!disabled && !event.repeat) onPress?.();
  },
});

const styles = StyleSheet.create({
  // A long word must not push it out of the screen.
  shape: { maxWidth: '100%', justifyContent: 'center' },
  // Seen only where a browser's contrast theme takes the background away, and makes all lines visible.
  edge: { outlineWidth: 1, outlineOffset: -1, outlineStyle: 'solid', outlineColor: 'transparent' },
  content: { borderColor: 'transparent', ...withoutOutline },
  filling: { flexGrow: 1 },
  // In a shape that is only as wide as its content, a phone would give two lines beside an icon the height of one. Over a border
  // this can't be: there the content is wider than the room within.
  limited: { maxWidth: '100%' },
  clipped: { overflow: 'hidden' },
});
