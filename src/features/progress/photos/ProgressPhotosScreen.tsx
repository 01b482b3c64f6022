import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useDeferredValue, useMemo } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { type Measurement, measurementsQuery } from '../../../api/progress/measurements';
import { type ListedPhoto, progressPhotosQuery } from '../../../api/progress/progressPhotos';
import { dateLocale } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { formatDate } from '../../../lib/dates/formatDate';
import type { ProgressRoutes } from '../../../navigation/tabRoutes';
import { Card } from '../../../ui/cards/Card';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { BeforeAfterSlider } from './BeforeAfterSlider';
import { PhotoButtons } from './PhotoButtons';
import { PhotoDetail } from './PhotoDetail';
import { type LabelledPhoto, PhotoGrid, rowsOf } from './PhotoGrid';
import { useOpenedPhoto } from './useOpenedPhoto';
import { usePhotoActions } from './usePhotoActions';
import { useRowsInView } from './useRowsInView';
import { weightsNear } from './weightsNear';

/** Photos of the member's body over time, which nobody else sees. */
export function ProgressPhotosScreen({
  navigation,
}: NativeStackScreenProps<ProgressRoutes, 'ProgressPhotos'>) {
  const translate = useTranslate();
  const answer = useQuery(progressPhotosQuery());
  const failed = shouldShowError(answer);
  const photos = failed ? undefined : answer.data;
  return (
    <ScreenContainer
      eyebrow={BRAND_NAME}
      title={translate('ui.more.progressPhotos.title')}
      subtitle={translate('ui.more.progressPhotos.subtitle')}
      onBack={photos && navigation.goBack}
      scroll={!photos}
    >
      {photos ? (
        <Gallery photos={photos} />
      ) : failed ? (
        <ErrorState onRetry={answer.refetch} />
      ) : (
        <SkeletonCard lines={4} />
      )}
    </ScreenContainer>
  );
}

/** It stays whole, and beside a word: a line may break at a space and after a hyphen. */
const LAST_ARROW = '\u00a0-\u2060>';

const NO_ENTRIES: Measurement[] = [];
/** Some screens full. */
const FIRST_TILES = 24;

function Gallery({ photos }: { photos: ListedPhoto[] }) {
  const styles = useStyles();
  const screenFrame = useScreenFrame();
  const translate = useTranslate();
  const { weightWithTenths } = useMeasureUnits();
  const { data: measurements = NO_ENTRIES } = useQuery(measurementsQuery());
  const { busy, isRemoving, choose, askToRemove } = usePhotoActions();
  const { page, notePlace, openedId, press, showOpened, close } = useOpenedPhoto();
  const labelled = useMemo(() => {
    const weightNear = weightsNear(measurements);
    return photos.map((photo): LabelledPhoto => {
      const kg = weightNear(photo.takenAt);
      return kg === null ? photo : { ...photo, weight: weightWithTenths(kg) };
    });
  }, [photos, measurements, weightWithTenths]);
  // Drawn in one piece, the photos of years would hold up every tap for seconds.
  const tiles = useDeferredValue(labelled, labelled.slice(0, FIRST_TILES));
  const { rowsInView, noteScroll, onGridLayout } = useRowsInView(rowsOf(tiles));
  const opened = labelled.find(({ id }) => id === openedId);
  return (
    <ScrollView
      ref={page}
      onScroll={({ nativeEvent: { contentOffset } }) => {
        notePlace(contentOffset.y);
        noteScroll(contentOffset.y);
      }}
      // With fewer, a phone wouldn't tell where the list has stopped, and photos there stay empty.
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      style={screenFrame.room}
      contentContainerStyle={screenFrame.body}
    >
      <Card style={styles.card}>
        <Heading>{translate('ui.more.progressPhotos.sliderTitle')}</Heading>
        {labelled.length > 1 ? (
          <>
            <BeforeAfterSlider before={sideOf(labelled.at(-1)!)} after={sideOf(labelled[0]!)} />
            <Text style={styles.hint}>
              {translate('ui.more.progressPhotos.dragToCompare').replace(' ->', LAST_ARROW)}
            </Text>
          </>
        ) : (
          <Text style={styles.text}>
            {translate(
              labelled.length
                ? 'ui.more.progressPhotos.sliderOnePhoto'
                : 'ui.more.progressPhotos.sliderEmpty',
            )}
          </Text>
        )}
      </Card>
      <PhotoButtons busy={busy} onChoose={choose} />
      <Card onLayout={onGridLayout} style={styles.card}>
        <Heading>{translate('ui.more.progressPhotos.timelineTitle')}</Heading>
        {labelled.length ? (
          <PhotoGrid photos={tiles} openedId={openedId} rowsInView={rowsInView} onPress={press} />
        ) : (
          <Text style={styles.text}>{translate('ui.more.progressPhotos.timelineEmpty')}</Text>
        )}
      </Card>
      {opened && (
        <PhotoDetail
          key={opened.id}
          photo={opened}
          isRemoving={isRemoving}
          onLayout={showOpened}
          onClose={close}
          onRemove={askToRemove}
        />
      )}
    </ScrollView>
  );
}

const sideOf = (photo: LabelledPhoto) => ({
  photo,
  label: formatDate(photo.takenAt, dateLocale(), { month: 'short', year: 'numeric' }).toUpperCase(),
  caption: photo.weight,
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    hint: { ...typography.meta, color: colors.textMuted, textAlign: 'center' },
  }),
);
