/** A label may be wrong, the first bytes aren't: JPEG, PNG, WebP, and the HEIC of some phones. */
const BEGINNINGS = [/^ffd8ff/, /^89504e470d0a1a0a/, /^52494646.{8}57454250/, /^.{8}66747970/];

export const isPicture = (dataUrl: string) => {
  const [, start = ''] = /^data:[^,]{0,100};base64,([A-Za-z\d+/]{16,24})/.exec(dataUrl.slice(0, 200)) ?? [];
  const bytes = Buffer.from(start, 'base64').toString('hex');
  return BEGINNINGS.some((beginning) => beginning.test(bytes));
};
