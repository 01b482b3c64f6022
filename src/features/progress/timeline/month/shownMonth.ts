import type { ListedPhoto } from '../../../../api/progress/progressPhotos';
import { weekdayIndex } from '../../../../lib/dates/calendarDates';
import { localDateString } from '../../../../lib/dates/localDate';
import { monthAfter, monthOf } from '../../../../lib/dates/months';

const PHOTOS = 4;

/** What the page was opened with, YYYY-MM; months count from 0 there. An address may hold anything. */
export const monthOfRoute = (params: { year?: number; month?: number } | undefined, today: string) => {
  const { year, month } = params ?? {};
  const isYear = year !== undefined && year >= 1000 && year <= 9999;
  if (!isYear || month === undefined || month > 11) return monthOf(today);
  return monthAfter(`${year}-01`, month);
};

/** As the server asks for it. */
export const partsOf = (month: string) => ({
  year: Number(month.slice(0, 4)),
  index: Number(month.slice(5)) - 1,
});

/** From 0, Monday. */
export const trainedWeekdays = (activeDates: readonly string[]) => new Set(activeDates.map(weekdayIndex));

export const photosOf = (photos: readonly ListedPhoto[], month: string) =>
  photos.filter(({ takenAt }) => monthOf(localDateString(takenAt)) === month).slice(0, PHOTOS);
