/** No sign is cut in half: the server would keep another one in its place. */
export const truncateText = (text: string, most: number) =>
  text.slice(0, most).replace(/[\ud800-\udbff]$/, '');
