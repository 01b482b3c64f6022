import { clock } from '../../platform/clock';

const formats = new Map<string, Intl.DateTimeFormat>();

/**
 * Making a format takes a phone milliseconds, so each is made once. It keeps the time zone it was made in,
 * while members travel with the app open: a new offset asks for a new one.
 */
export const dateFormat = (locale: string | undefined, options: Intl.DateTimeFormatOptions) => {
  const key = `${locale} ${clock.offsetMinutes()} ${JSON.stringify(options)}`;
  let format = formats.get(key);
  if (!format) {
    format = new Intl.DateTimeFormat(locale, options);
    formats.set(key, format);
  }
  return format;
};

/**
 * A moment in the words of a locale: mostly that of `dateLocale`, with the fallback the place asks for;
 * undefined is the phone's own. Empty for a time that can't be read.
 */
export const formatDate = (
  time: Date | string | number,
  locale: string | undefined,
  options: Intl.DateTimeFormatOptions,
) => {
  const moment = new Date(time);
  return Number.isNaN(moment.getTime()) ? '' : dateFormat(locale, options).format(moment);
};
