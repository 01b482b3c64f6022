import { chooseBrowserFile } from './chooseBrowserFile';
import { downloadFile } from './downloadFile';
import type { FileContent, Files } from './files';

/** A page has no folders: its copies are gone when it closes. */
const cache = new Map<string, FileContent>();

export const files: Files = {
  async writeToCache(folder, name, content) {
    const address = `${folder}/${name}`;
    cache.set(address, content);
    return address;
  },
  async deleteFromCache(folder) {
    for (const address of cache.keys()) if (address.startsWith(`${folder}/`)) cache.delete(address);
  },
  // They lie in the page's memory, as long as something shows them.
  deleteCopies: async () => {},
  deleteCopiesBefore: async () => {},
  canShare: async () => true,
  async share({ address, mimeType }) {
    const content = cache.get(address);
    if (content === undefined) throw new Error(`There is no file "${address}".`);
    downloadFile(address.slice(address.lastIndexOf('/') + 1), content, mimeType);
  },
  async chooseText(maxBytes) {
    const file = await chooseBrowserFile();
    if (!file) return null;
    if (file.size > maxBytes) throw new Error(`"${file.name}" is too large.`);
    return { name: file.name, text: await file.text() };
  },
};
