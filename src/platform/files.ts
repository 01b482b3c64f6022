import { getDocumentAsync } from 'expo-document-picker';
import { Directory, File, Paths } from 'expo-file-system';
import { isAvailableAsync, shareAsync } from 'expo-sharing';

export type SharedFile = { address: string; mimeType: string; title: string };
/** A text is written as UTF-8, bytes as they are. */
export type FileContent = string | Uint8Array<ArrayBuffer>;
export type ChosenFile = { name: string; text: string };

/** Files that pass between the app and others. Its own copies lie in the cache, where the phone may delete them. */
export type Files = {
  /** Makes the folder if need be, and gives the file's address. */
  writeToCache(folder: string, name: string, content: FileContent): Promise<string>;
  /** With all that is in it; a folder that isn't there is no failure. */
  deleteFromCache(folder: string): Promise<void>;
  /** What the phone's modules have copied of the member: pictures, clips, chosen files, reports and long tables. */
  deleteCopies(): Promise<void>;
  /** Those of them that are older, in epoch milliseconds. */
  deleteCopiesBefore(time: number): Promise<void>;
  canShare(): Promise<boolean>;
  /** Resolves when the member is back, whether or not the file went anywhere. */
  share(file: SharedFile): Promise<void>;
  /** Lets the member choose one file; null when none is chosen. Fails for one with more bytes than `maxBytes`. */
  chooseText(maxBytes: number): Promise<ChosenFile | null>;
};

/** In the cache, named by the modules of the same names. */
const COPIES = ['Camera', 'ImagePicker', 'ImageManipulator', 'DocumentPicker', 'Print', 'Share'];

const deleteFromCache = async (folder: string) => {
  const directory = new Directory(Paths.cache, folder);
  if (directory.exists) directory.delete();
};

export const files: Files = {
  async writeToCache(folder, name, content) {
    const directory = new Directory(Paths.cache, folder);
    directory.create({ intermediates: true, idempotent: true });
    const file = new File(directory, name);
    file.create({ overwrite: true });
    file.write(content);
    return file.uri;
  },
  deleteFromCache,
  async deleteCopies() {
    await Promise.all(COPIES.map(deleteFromCache));
  },
  async deleteCopiesBefore(time) {
    for (const folder of COPIES) {
      const directory = new Directory(Paths.cache, folder);
      if (!directory.exists) continue;
      for (const file of directory.list()) {
        if (file instanceof File && Number(file.lastModified) < time) file.delete();
      }
    }
  },
  canShare: isAvailableAsync,
  share: ({ address, mimeType, title }) => shareAsync(address, { mimeType, dialogTitle: title }),
  async chooseText(maxBytes) {
    const [asset] = (await getDocumentAsync({ type: '*/*', copyToCacheDirectory: true })).assets ?? [];
    if (!asset) return null;
    const copy = new File(asset.uri);
    try {
      // Not the size that its former place names, which may be missing or wrong.
      if (copy.size > maxBytes) throw new Error(`"${asset.name}" is too large.`);
      return { name: asset.name, text: await copy.text() };
    } finally {
      try {
        copy.delete();
      } catch {
        // The phone empties its cache by itself.
      }
    }
  },
};
