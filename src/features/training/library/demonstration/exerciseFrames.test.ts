import { appConfig, resetAppConfig } from '../../../../platform/appConfig.fake';
import { exerciseFrames } from './exerciseFrames';

afterEach(resetAppConfig);

const PICTURES = 'https://pictures.example/data';

test.each([
  [PICTURES, ` ${PICTURES}/exercises/squat/0.jpg `, `${PICTURES}/exercises/squat/1.jpg`],
  [PICTURES, `${PICTURES}/exercises/squat/0.jpg?size=2`, undefined],
  [PICTURES, `${PICTURES}/exercises/squat/1.jpg`, undefined],
  [PICTURES, `${PICTURES}/exercises/legs/squat/0.jpg`, undefined],
  [PICTURES, 'https://elsewhere.example/exercises/squat/0.jpg', undefined],
  [PICTURES, null, undefined],
  [
    '',
    'http://localhost:4000/pictures/exercises/squat/0.jpg',
    'http://localhost:4000/pictures/exercises/squat/1.jpg',
  ],
  ['', `${PICTURES}/exercises/squat/0.jpg`, undefined],
])('with the pictures at "%s", %s ends at %s', (exercisePicturesUrl, photo, end) => {
  Object.assign(appConfig, { exercisePicturesUrl });
  expect(exerciseFrames(photo)?.end).toBe(end);
});
