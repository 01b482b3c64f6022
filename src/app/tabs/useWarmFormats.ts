import { useEffect } from 'react';
import { dateLocale } from '../../i18n/translate';
import { formatDate } from '../../lib/dates/formatDate';
import { formatNumber } from '../../lib/formatNumber';
import { clock } from '../../platform/clock';

const AFTER_START_MS = 2000;

/** The first date and the first number in words take a cheap phone a tenth of a second: not after a member's tap. */
export const useWarmFormats = () =>
  useEffect(() => {
    const timer = setTimeout(() => {
      formatDate(clock.now(), dateLocale('en-GB'), { weekday: 'short' });
      formatNumber(1000);
    }, AFTER_START_MS);
    return () => clearTimeout(timer);
  }, []);
