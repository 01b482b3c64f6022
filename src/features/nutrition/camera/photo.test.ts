import { photoOf } from './photo';

const picture = (length: number) => ({
  uri: 'file:a',
  mimeType: 'image/png' as const,
  base64: 'A'.repeat(length),
});

test('a photo is sent as what it is, up to the length that the server takes', () => {
  const room = 1_500_000 - 'data:image/png;base64,'.length;
  expect(photoOf(picture(room))).toEqual({
    photo: { uri: 'file:a', dataUrl: expect.stringMatching(/^data:image\/png;base64,A/) },
  });
  expect(photoOf(picture(room + 1))).toEqual({ faultKey: 'ui.fuel.snapMeal.tooLarge' });
  expect(photoOf({ ...picture(0), base64: null })).toEqual({ faultKey: 'ui.fuel.snapMeal.readError' });
});
