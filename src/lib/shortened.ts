/** The beginning of a text. No sign is cut in half: the server would keep another one in its place. */
export const shortened = (text: string, most: number) => text.slice(0, most).replace(/[\ud800-\udbff]$/, '');
