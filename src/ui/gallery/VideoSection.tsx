import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../buttons/Button';
import { spacing } from '../theme/theme';
import { MediaVideo } from '../video/MediaVideo';
import { Sample } from './Sample';
import { recordSampleVideo, SAMPLE_VIDEO_SECONDS } from './sampleVideo';

const POSTER = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 16 9"><rect width="16" height="9" fill="#f0c9a0"/><circle cx="8" cy="5" r="3" fill="#c2553f"/><circle cx="8" cy="5" r="2.2" fill="#ffe9c7"/></svg>',
)}`;
const CLIPS = [
  { startSec: 1, endSec: 3 },
  { startSec: 4, endSec: SAMPLE_VIDEO_SECONDS },
];

export function VideoSection() {
  const [url, setUrl] = useState('');
  const [step, setStep] = useState(0);
  // Nothing ever comes through it.
  const [slowUrl] = useState(() => URL.createObjectURL(new MediaSource()));
  useEffect(() => {
    recordSampleVideo().then(setUrl);
  }, []);

  const video = { url, durationSec: SAMPLE_VIDEO_SECONDS };
  return (
    <>
      <Sample name="With a poster">
        <MediaVideo video={video} aspectRatio={16 / 9} poster={POSTER} label="Masala oats" />
      </Sample>
      <Sample name="Without a poster or sound, looping">
        <MediaVideo
          video={video}
          aspectRatio={16 / 9}
          fit="contain"
          loop
          hasSound={false}
          label="Barbell squat"
        />
      </Sample>
      <Sample name="One step, looping, playing by itself">
        {url ? (
          <MediaVideo
            video={video}
            aspectRatio={16 / 9}
            clip={CLIPS[step]}
            loop
            autoPlay
            label={`Step ${step + 1}`}
          />
        ) : null}
        <Button label="Other step" size="compact" variant="secondary" onPress={() => setStep(1 - step)} />
      </Sample>
      <Sample name="One step, once">
        <MediaVideo video={video} aspectRatio={16 / 9} clip={CLIPS[1]} label="Second step" />
      </Sample>
      <Sample name="Loading, and unavailable">
        <View style={styles.pair}>
          <View style={styles.half}>
            <MediaVideo video={{ url: slowUrl, durationSec: 5 }} autoPlay label="Plank" />
          </View>
          <View style={styles.half}>
            <MediaVideo
              video={{ url: 'data:video/mp4,', durationSec: 5 }}
              poster={POSTER}
              autoPlay
              label="Lunge"
            />
          </View>
        </View>
      </Sample>
      <Sample name="Upright">
        <View style={styles.upright}>
          <MediaVideo video={video} aspectRatio={9 / 16} fit="contain" backdrop="#000000" label="Push-up" />
        </View>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: spacing.sm },
  half: { flex: 1 },
  upright: { width: 200 },
});
