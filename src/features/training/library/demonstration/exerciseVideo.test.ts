import type { ExerciseVideo } from '../../../../api/videoAsset';
import { creditLine, hasExerciseVideo, playerShape } from './exerciseVideo';

const CREDIT = {
  author: ' Asha Rao ',
  licence: 'CC BY 4.0',
  licenceUrl: ' https://licences.example/by ',
  sourceUrl: 'HTTPS://videos.example/squat',
};
const video = (change: Partial<ExerciseVideo> = {}, credit: Partial<ExerciseVideo['credit']> = {}) =>
  ({
    url: 'https://videos.example/squat.mp4',
    durationSec: 8,
    aspect: '16:9',
    ...change,
    credit: { ...CREDIT, ...credit },
  }) as ExerciseVideo;

test.each<[string, ExerciseVideo | null, shown: boolean, credited: boolean]>([
  ['no video', null, false, false],
  ['a credited one', video(), true, true],
  ['an own one without links', video({}, { licence: 'Own', licenceUrl: '', sourceUrl: '' }), true, false],
  ['an own one by nobody', video({}, { licence: 'Own', author: '  ' }), false, false],
  ['a source that can be tampered with', video({}, { sourceUrl: 'http://videos.example' }), false, false],
  ['a file that can be tampered with', video({ url: 'http://videos.example/a.mp4' }), false, true],
  ['one without a length', video({ durationSec: 0 }), false, true],
])('%s', (_name, shown, isShown, isCredited) => {
  expect(hasExerciseVideo({ video: shown })).toBe(isShown);
  expect(Boolean(shown && creditLine(shown))).toBe(isCredited);
});

test('a credit comes without the blanks around it', () => {
  expect(creditLine(video({}, { changes: '  ' }))).toEqual({
    author: 'Asha Rao',
    licence: 'CC BY 4.0',
    licenceUrl: 'https://licences.example/by',
    sourceUrl: 'HTTPS://videos.example/squat',
    changes: null,
  });
});

test.each([
  ['9:16', { aspectRatio: 0.8, fit: 'contain', backdrop: '#EDEDED' }],
  ['1:1', { aspectRatio: 1, fit: 'cover' }],
  ['4:3', { aspectRatio: 16 / 9, fit: 'cover' }],
])('a video of %s is shown as %j', (aspect, shape) => {
  expect(playerShape({ aspect: aspect as ExerciseVideo['aspect'] })).toEqual(shape);
});
