type StoredFile = { uri: string; size: number; lastModified: number };

let mockFolder: StoredFile[] = [];
const mockOpened: string[] = [];

jest.mock('expo-image-picker', () => ({ getPendingResultAsync: async () => null }));
jest.mock('expo-file-system', () => {
  class File {
    constructor(file: StoredFile) {
      const remove = () => {
        mockFolder = mockFolder.filter((other) => other !== file);
      };
      Object.assign(this, file, { delete: remove });
    }
  }
  class Directory {
    exists = true;
    list = () => mockFolder.map((file) => new File(file));
  }
  return { Directory, File, Paths: {} };
});
jest.mock('expo-image-manipulator', () => {
  const image = { width: 3000, height: 4000, saveAsync: async () => ({ base64: '/9j/' }) };
  const step = { crop: () => step, resize: () => step, renderAsync: async () => image };
  const manipulate = (source: unknown) => {
    if (typeof source === 'string') mockOpened.push(source);
    return step;
  };
  return { ImageManipulator: { manipulate }, SaveFormat: {} };
});

const { keptPicture } = jest.requireActual<typeof import('./pictures')>('./pictures.ts');

test('a photo is found that the camera took after Android had ended the app', async () => {
  const cut = { aspect: [1, 1], longestSide: 512, quality: 1 } as const;
  mockFolder = [
    { uri: 'an earlier one', size: 9, lastModified: 50 },
    { uri: 'the photo', size: 9, lastModified: 200 },
    { uri: 'what the member has cut out of it', size: 9, lastModified: 250 },
    { uri: 'a place for one that was not taken', size: 0, lastModified: 300 },
  ];
  expect(await keptPicture(cut, 100)).toBe('data:image/jpeg;base64,/9j/');
  expect(mockOpened).toEqual(['what the member has cut out of it']);
  expect(await keptPicture(cut, 260)).toBeNull();
});

test('photos don’t pile up on the phone, and one that may be in use stays', async () => {
  const { files } = jest.requireActual<typeof import('./files')>('./files.ts');
  mockFolder = [50, 200, 99].map((lastModified) => ({ uri: `${lastModified}`, size: 9, lastModified }));
  await files.deleteCopiesBefore(100);
  expect(mockFolder.map(({ uri }) => uri)).toEqual(['200']);
});
