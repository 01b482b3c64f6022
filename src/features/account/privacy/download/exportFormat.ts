import { formatDate } from '../../../../lib/dates/formatDate';
import { localDateString } from '../../../../lib/dates/localDate';
import { shortDay } from '../../../../lib/dates/shortDay';

const KB = 1024;
const MB = KB * KB;

export const formatSize = (bytes: number) => {
  if (bytes < KB) return `${bytes} B`;
  return bytes < MB ? `${(bytes / KB).toFixed(1)} KB` : `${(bytes / MB).toFixed(1)} MB`;
};

/** Tue 4 Mar, for the last day on which an export can be downloaded. */
export const formatExpiry = (expiresAt: string) => shortDay(localDateString(expiresAt));

/** Tue 4 Mar, 9:30 PM */
export const formatReady = (createdAt: string) =>
  `${formatExpiry(createdAt)}, ${formatDate(createdAt, 'en-US', { hour: 'numeric', minute: '2-digit' })}`;
