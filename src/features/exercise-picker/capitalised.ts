/** The server's words for muscles and equipment, to stand by themselves. */
export const capitalised = (text: string) => text.replace(/(^|\s)\p{Ll}/gu, (letter) => letter.toUpperCase());
