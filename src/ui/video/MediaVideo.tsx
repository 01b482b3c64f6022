import { type ReactNode, useCallback } from 'react';
import { ActivityIndicator, Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { VideoAsset } from '../../api/videoAsset';
import { useTranslate } from '../../i18n/useTranslate';
import { Video } from '../../platform/video';
import { FocusRing, withoutOutline } from '../buttons/FocusRing';
import { Pressable } from '../buttons/Pressable';
import { PressSurface } from '../buttons/PressSurface';
import { useFocusState } from '../buttons/useFocusState';
import { Icon } from '../Icon';
import { Text } from '../text/Text';
import { fonts, radius, spacing, touch, useTheme } from '../theme/theme';
import { useVideoPlayer } from './useVideoPlayer';
import { clipLengthLabel, type VideoClip } from './videoClip';

export type MediaVideoProps = {
  video: VideoAsset;
  /** Width divided by height. */
  aspectRatio?: number;
  fit?: 'cover' | 'contain';
  /** Colour behind the picture. */
  backdrop?: string;
  /** Address of a still picture shown until the video plays. */
  poster?: string | null;
  /** Plays this part instead of the whole video. */
  clip?: VideoClip;
  loop?: boolean;
  autoPlay?: boolean;
  /** Offers to turn the sound on; without it the video stays muted. */
  hasSound?: boolean;
  /** What the video shows, for screen readers. */
  label?: string;
};

/** Another clip continues on the same player; another video starts over. */
export function MediaVideo(props: MediaVideoProps) {
  return <Player key={props.video.url} {...props} />;
}

function Player({
  video: { url, durationSec },
  aspectRatio = 1,
  fit = 'cover',
  backdrop,
  poster,
  clip,
  loop = false,
  autoPlay = false,
  hasSound = true,
  label,
}: MediaVideoProps) {
  const translate = useTranslate();
  const { colors } = useTheme();
  const { player, video, send } = useVideoPlayer({ clip, loop }, autoPlay);
  const { state, muted, reloads } = player;
  const onPosition = useCallback(
    (positionMs: number, ended: boolean) => send({ type: 'reported', positionMs, ended }),
    [send],
  );
  const onError = useCallback(() => send({ type: 'failed' }), [send]);

  const length = clipLengthLabel(clip ? clip.endSec - clip.startSec : durationSec);
  const tapLabel =
    state === 'idle'
      ? translate('ui.components.mediaVideo.playWithLength', { label, length })
      : translate(state === 'playing' ? 'ui.components.mediaVideo.pause' : 'ui.components.mediaVideo.play', {
          label,
        });
  const covered = state === 'idle' || state === 'loading' || state === 'error';
  const offersSound = hasSound && !covered;

  return (
    <View style={[styles.box, { aspectRatio, backgroundColor: backdrop ?? colors.surfaceRaised }]}>
      {state !== 'idle' && (
        <Video
          key={reloads}
          ref={video}
          url={url.trim()}
          fit={fit}
          muted={muted}
          looping={loop && !clip}
          onPosition={onPosition}
          onError={onError}
        />
      )}
      {covered &&
        (poster ? (
          <Image source={{ uri: poster }} resizeMode={fit} accessible={false} style={styles.filling} />
        ) : (
          <View style={[styles.filling, { backgroundColor: backdrop ?? '#111417' }]} />
        ))}
      {state === 'error' ? (
        <View style={[styles.filling, styles.failure, { backgroundColor: colors.overlay }]}>
          <View style={[styles.pill, styles.failureText]}>
            <Text style={styles.failureLabel}>{translate('ui.components.mediaVideo.unavailable')}</Text>
          </View>
          <PillButton
            label={translate('ui.components.mediaVideo.retryA11y', { label })}
            onPress={() => send({ type: 'retried' })}
            pillStyle={[styles.pill, styles.retry]}
          >
            <Text style={styles.retryText}>{translate('ui.components.mediaVideo.retry')}</Text>
          </PillButton>
        </View>
      ) : (
        <PressSurface
          aria-label={tapLabel}
          aria-busy={state === 'loading'}
          onPress={() => send({ type: 'tapped' })}
          radius={radius.card}
          ringOffset={-4}
          pressedOpacity={1}
          style={styles.filling}
          contentStyle={styles.centred}
        >
          {state === 'loading' ? (
            <ActivityIndicator aria-hidden size="large" color="#ffffff" />
          ) : state === 'playing' ? null : (
            <View style={[styles.circle, { backgroundColor: colors.accent }]}>
              <Icon name={state === 'ended' ? 'rotate-cw' : 'play'} size={24} color={colors.textOnAccent} />
            </View>
          )}
        </PressSurface>
      )}
      {state === 'idle' && (
        <View aria-hidden style={[styles.pill, styles.length]}>
          <Text style={styles.pillText}>{length}</Text>
        </View>
      )}
      {offersSound && (
        <PillButton
          label={translate(
            muted ? 'ui.components.mediaVideo.turnSoundOn' : 'ui.components.mediaVideo.turnSoundOff',
          )}
          onPress={() => send({ type: 'soundToggled' })}
          style={styles.sound}
          pillStyle={[styles.pill, styles.soundPill]}
        >
          <Text style={styles.pillText}>
            {translate(muted ? 'ui.components.mediaVideo.soundOff' : 'ui.components.mediaVideo.soundOn')}
          </Text>
        </PillButton>
      )}
    </View>
  );
}

type PillButtonProps = {
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  pillStyle: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A small shape in the middle of a target that a finger can hit. */
function PillButton({ label, onPress, style, pillStyle, children }: PillButtonProps) {
  const { focused, focusProps } = useFocusState();
  return (
    <Pressable
      {...focusProps}
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [styles.target, pressed && styles.pressed, style]}
    >
      <View style={pillStyle}>
        {children}
        <FocusRing visible={focused} radius={radius.pill} offset={3} />
      </View>
    </Pressable>
  );
}

// The colours on the picture are the same in every scheme, as the picture is.
const styles = StyleSheet.create({
  box: { width: '100%', borderRadius: radius.card, overflow: 'hidden' },
  filling: { position: 'absolute', inset: 0 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  circle: { width: 56, height: 56, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
  failure: { alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  failureText: { paddingHorizontal: 8, paddingVertical: 3 },
  failureLabel: { fontFamily: fonts.bodySemi, fontSize: 14, textAlign: 'center', color: '#ffffff' },
  retry: {
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: '#ffffff',
  },
  retryText: { fontFamily: fonts.bodySemi, fontSize: 13, color: '#ffffff' },
  pill: { borderRadius: radius.pill, backgroundColor: 'rgba(0,0,0,0.6)' },
  pillText: { fontFamily: fonts.bodySemi, fontSize: 12, color: '#ffffff' },
  length: {
    position: 'absolute',
    right: 8,
    bottom: 8,
    paddingHorizontal: 8,
    paddingVertical: 3,
    pointerEvents: 'none',
  },
  target: { minHeight: touch.min, minWidth: touch.min, justifyContent: 'center', ...withoutOutline },
  pressed: { opacity: 0.7 },
  sound: { position: 'absolute', left: 0, bottom: 0, padding: 8, justifyContent: 'flex-end' },
  soundPill: { paddingHorizontal: 10, paddingVertical: 4 },
});
