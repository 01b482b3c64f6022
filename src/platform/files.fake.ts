import type { ChosenFile, FileContent, Files, SharedFile } from './files';

/** What lies in the cache folder, by address. */
export const cachedFiles = new Map<string, FileContent>();
export const sharedFiles: SharedFile[] = [];

let canShare = true;
let choice: ChosenFile | Error | null = null;

export const files: Files = {
  async writeToCache(folder, name, content) {
    const address = `${folder}/${name}`;
    cachedFiles.set(address, content);
    return address;
  },
  async deleteFromCache(folder) {
    for (const address of cachedFiles.keys()) {
      if (address.startsWith(`${folder}/`)) cachedFiles.delete(address);
    }
  },
  deleteCopies: async () => {},
  deleteCopiesBefore: async () => {},
  canShare: async () => canShare,
  async share(file) {
    sharedFiles.push(file);
  },
  async chooseText(maxBytes) {
    if (choice instanceof Error) throw choice;
    if (choice && new Blob([choice.text]).size > maxBytes) throw new Error('The file is too large.');
    return choice;
  },
};

export const setCanShare = (next: boolean) => {
  canShare = next;
};

/** What the member chooses next; null when none, an error when the phone can't read it. */
export const setChosenFile = (next: ChosenFile | Error | null) => {
  choice = next;
};

export const resetFiles = () => {
  cachedFiles.clear();
  sharedFiles.length = 0;
  canShare = true;
  choice = null;
};
