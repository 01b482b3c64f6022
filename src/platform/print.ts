import { printToFileAsync } from 'expo-print';

/** Makes a PDF of a page and gives the file's address; null where a print window has opened in its place. */
export type PrintHtml = (html: string) => Promise<string | null>;

/** In points, of which an inch has 72. */
const A4 = { width: 595, height: 842 };

export const printHtml: PrintHtml = async (html) => (await printToFileAsync({ html, ...A4 })).uri;
