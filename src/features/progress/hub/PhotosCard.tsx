import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { progressPhotosQuery } from '../../../api/progress/progressPhotos';
import { useTranslate } from '../../../i18n/useTranslate';
import { radius, useTheme } from '../../../ui/theme/theme';
import { PhotoPicture } from '../photos/PhotoPicture';
import { useProgressNavigation } from '../progressNavigation';
import { OpeningCard, OpeningTile, TILE } from './OpeningCard';

export function PhotosCard() {
  const { colors } = useTheme();
  const translate = useTranslate();
  const { navigate } = useProgressNavigation();
  const { data: photos } = useQuery(progressPhotosQuery());
  const latest = photos?.[0];
  return (
    <OpeningCard
      spokenLabel={translate('ui.more.progressOverview.galleryA11y')}
      start={
        latest ? (
          <PhotoPicture
            photo={latest}
            accessible={false}
            resizeMethod="resize"
            style={[styles.thumbnail, { backgroundColor: colors.surfaceHigh }]}
          />
        ) : (
          <OpeningTile icon="image" color={colors.textSecondary} background={colors.surfaceHigh} />
        )
      }
      title={translate('ui.more.progressOverview.gallery')}
      subtitle={
        photos
          ? photos.length
            ? translate('ui.more.progressOverview.photoCountPrivate', { count: photos.length })
            : translate('ui.more.progressOverview.addPhotoPrivate')
          : translate('ui.more.progressPhotos.subtitle')
      }
      end={translate('ui.more.progressOverview.view')}
      onPress={() => navigate('ProgressPhotos')}
    />
  );
}

const styles = StyleSheet.create({ thumbnail: { width: TILE, height: TILE, borderRadius: radius.sm } });
