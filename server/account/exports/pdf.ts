export type PdfLine = { text: string; size?: number };

const [WIDTH, HEIGHT, MARGIN] = [595, 842, 56];
const TEXT_SIZE = 11;
/** Of the font's size: what letters take in width on average, and a line in height. */
const [LETTER_WIDTH, LINE_HEIGHT] = [0.5, 1.6];

/** The font that every reader brings along has Latin letters only; others would come out as garbage. */
export const canBePrinted = (text: string) => /^[\x20-\x7e\xa0-\xff]*$/.test(text);

const wrapped = ({ text, size = TEXT_SIZE }: PdfLine) => {
  const letters = Math.floor((WIDTH - 2 * MARGIN) / (size * LETTER_WIDTH));
  const parts = text.match(new RegExp(`.{1,${letters}}(?= |$)|.{1,${letters}}`, 'g')) ?? [''];
  return parts.map((part) => ({ text: part.trim(), size }));
};

const pagesOf = (lines: PdfLine[]) => {
  const pages: string[] = [];
  let place = 0;
  for (const { text, size } of lines.flatMap(wrapped)) {
    place -= size * LINE_HEIGHT;
    if (place < MARGIN) {
      pages.push('');
      place = HEIGHT - MARGIN - size;
    }
    const escaped = text.replace(/[\\()]/g, '\\$&');
    pages.push(`${pages.pop()}BT /F1 ${size} Tf ${MARGIN} ${place.toFixed(1)} Td (${escaped}) Tj ET\n`);
  }
  return pages;
};

/** Plain lines of text on A4 pages. */
export const pdf = (lines: PdfLine[]) => {
  const pages = pagesOf(lines);
  const pageNumbers = pages.map((_, index) => 4 + 2 * index);
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pageNumbers.map((number) => `${number} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((content, index) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Resources << /Font << /F1 3 0 R >> >> /Contents ${5 + 2 * index} 0 R >>`,
      `<< /Length ${content.length} >>\nstream\n${content}endstream`,
    ]),
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`;
  const trailer = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file + table + trailer, 'latin1');
};
