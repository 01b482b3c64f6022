import { translate } from '../../i18n/translate';
import { appConfig } from '../../platform/appConfig';

export const mapLink = (lat: number, lon: number): string =>
  `${appConfig.mapUrl}?q=${lat.toFixed(5)},${lon.toFixed(5)}`;

export const locationShareMessage = (activityLabel: string, lat: number, lon: number, time: string): string =>
  translate('ui.lib.locationShare.message', {
    activity: activityLabel.toLowerCase(),
    time,
    link: mapLink(lat, lon),
  });
