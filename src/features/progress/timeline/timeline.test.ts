import type { JourneyReport, TimelineEvent } from '../../../api/progress/timeline';
import { applyLanguagePreference, translate } from '../../../i18n/translate';
import { measuresIn, resolveUnits } from '../../../lib/measures/measures';
import { openDialogs, resetDialogs } from '../../../platform/dialogs.fake';
import { resetFiles, setCanShare, sharedFiles } from '../../../platform/files.fake';
import { printedPages, resetPrint } from '../../../platform/print.fake';
import { changeText, type Progression, pointText, shareOfWay } from './event/progression';
import { monthOfRoute, photosOf, trainedWeekdays } from './month/shownMonth';
import { shownEvents } from './overview/shownEvents';
import { exportPdf } from './report/exportPdf';
import { reportHtml } from './report/reportHtml';
import { reportShareText } from './report/reportText';
import { eventShareText } from './timelineFormat';

afterEach(() => {
  applyLanguagePreference();
  resetDialogs();
  resetFiles();
  resetPrint();
});

const event = (changes: Partial<TimelineEvent> = {}): TimelineEvent => ({
  id: '1',
  category: 'strength',
  type: 'pr',
  title: 'Squat: 60 kg × 5',
  detail: 'Your best before was 50 kg × 5.',
  // In New York, where the tests run, it is still the 3rd.
  occurredAt: '2026-03-04T03:00:00.000Z',
  evidence: 'measured',
  source: 'Workout log',
  ...changes,
});

test('an event is shared in four lines, with the date where the phone is', () => {
  expect(eventShareText(event())).toBe(
    'Squat: 60 kg × 5\nYour best before was 50 kg × 5.\nMar 3, 2026 · Strength · Measured\nShared from Quvera',
  );
  expect(eventShareText(event({ evidence: 'guessed' as never }))).toContain('· Estimated');
});

const report = (changes: Partial<JourneyReport> = {}): JourneyReport => ({
  generatedAt: '2026-03-04T17:00:00Z',
  periodStart: '2026-01-01T17:00:00Z',
  periodEnd: '2026-03-04T17:00:00Z',
  summaryTitle: '63 days & more',
  sections: [
    {
      id: 'strength',
      title: 'Strength',
      lines: [
        { text: 'Squat <60 kg>', evidence: 'measured' },
        { text: '"10" workouts', evidence: '"><script>' as never },
      ],
      emptyNote: 'None yet.',
    },
    { id: 'cardio', title: 'Runs', lines: [], emptyNote: 'No runs yet.' },
  ],
  disclaimer: 'No advice.',
  ...changes,
});

test('the report as a text', () => {
  const head = [
    'Quvera Journey Report',
    '63 days & more',
    'Generated Mar 4, 2026 · Period: Jan 1, 2026 - Mar 4, 2026',
    '',
  ];
  expect(reportShareText(report()).split('\n')).toEqual([
    ...head,
    'Section 1: Strength',
    '  - Squat <60 kg> [Measured]',
    '  - "10" workouts [Estimated]',
    '',
    'Section 2: Runs',
    '  No runs yet.',
    '',
    'No advice.',
  ]);
  expect(reportShareText(report({ sections: [] })).split('\n')).toEqual([...head, 'No advice.']);
});

test('the report on paper shows every text as it was written, and nothing of it becomes markup', () => {
  const html = reportHtml(report());
  expect(html).toContain('<div class="summary">63 days &amp; more</div>');
  expect(html).toContain('<li>Squat &lt;60 kg&gt; <span class="tag measured">Measured</span></li>');
  expect(html).toContain('<li>"10" workouts <span class="tag estimated">Estimated</span></li>');
  expect(html).toContain('<h2>Section 2 - Runs</h2>\n<p class="muted">No runs yet.</p>');
  expect(html).not.toContain('<script');
});

test('a printed report is shared, or its place told where nothing can be shared', async () => {
  await exportPdf('<p>Report</p>', translate);
  expect(printedPages).toEqual(['<p>Report</p>']);
  expect(sharedFiles).toEqual([
    { address: 'file:///cache/print-1.pdf', mimeType: 'application/pdf', title: 'Journey Report' },
  ]);
  setCanShare(false);
  await exportPdf('<p>Report</p>', translate);
  expect(openDialogs()).toMatchObject([
    { title: 'PDF saved', message: 'Your report was saved to file:///cache/print-2.pdf' },
  ]);
});

test('a list begins with six events of its filter', () => {
  const events = ['strength', 'life', 'strength'].flatMap((category) =>
    Array.from({ length: 3 }, () => event({ category: category as TimelineEvent['category'] })),
  );
  const count = (filter: 'all' | 'strength' | 'health', isExpanded = false) => {
    const { shown, hasMore } = shownEvents(events, filter, isExpanded);
    return [shown.length, hasMore];
  };
  expect([count('all'), count('all', true), count('strength'), count('health')]).toEqual([
    [6, true],
    [9, false],
    [6, false],
    [0, false],
  ]);
});

test.each([
  [undefined, '2026-03'],
  [{}, '2026-03'],
  [{ year: 2025, month: 0 }, '2025-01'],
  [{ year: 2025, month: 12 }, '2026-03'],
  [{ year: 123456789, month: 1 }, '2026-03'],
])('a page opened with %j shows %s', (params, month) =>
  expect(monthOfRoute(params, '2026-03-31')).toBe(month),
);

test('weekdays come from the dates alone, photos belong to the month where the phone is', () => {
  expect(trainedWeekdays(['2025-03-03', '2025-03-09'])).toEqual(new Set([0, 6]));
  const photo = (id: string, takenAt: string) => ({ id, takenAt, imageData: '' });
  const photos = [
    photo('late', '2026-04-01T03:00:00Z'),
    photo('next', '2026-04-01T05:00:00Z'),
    ...['1', '2', '3', '4'].map((id) => photo(id, '2026-03-10T12:00:00Z')),
  ];
  expect(photosOf(photos, '2026-03').map(({ id }) => id)).toEqual(['late', '1', '2', '3']);
});

const way = (first: number, current: number, nextTarget?: number | null): Progression => ({
  unit: 'kg',
  first: { value: first, at: '' },
  current: { value: current, at: '' },
  nextTarget,
});

test.each([
  [way(40, 50, 52.5), 0.8],
  [way(40, 60, 52.5), 1],
  [way(40, 35, 37), 1],
  [way(40, 38, 42), 0.05],
  [way(40, 45), 1],
  [way(40, 45, null), 1],
])('the way from the first to the next weight (%j) is %s long', (progression, share) =>
  expect(shareOfWay(progression)).toBeCloseTo(share),
);

test('weights are written in the unit of the member, other figures as they come', () => {
  const [metric, imperial] = (['metric', 'imperial'] as const).map((system) =>
    measuresIn(resolveUnits(null, system)),
  );
  expect(pointText({ value: 100, at: '', reps: 5 }, 'kg', metric!)).toBe('100kg × 5');
  expect(pointText({ value: 68.2, at: '' }, 'kg', metric!)).toBe('68.2kg');
  expect(pointText({ value: 65.77, at: '', reps: 5 }, 'kg', imperial!)).toBe('145lb × 5');
  expect(pointText({ value: 5, at: '' }, 'km', imperial!)).toBe('5 km');
  expect([0, 4.5, -3, null].map(changeText)).toEqual([' (0%)', ' (+4.5%)', ' (-3%)', '']);
});
