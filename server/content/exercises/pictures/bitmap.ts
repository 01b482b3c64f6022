/** Red, green and blue from the top left, as an address that a browser opens. The width is a multiple of 4. */
export const bitmap = (pixels: Uint8Array, width: number, height: number) => {
  const file = Buffer.alloc(54 + pixels.length);
  file.write('BM');
  file.writeUInt32LE(file.length, 2);
  file.writeUInt32LE(54, 10);
  file.writeUInt32LE(40, 14);
  file.writeInt32LE(width, 18);
  // Below zero: the first row is the top one.
  file.writeInt32LE(-height, 22);
  file.writeUInt16LE(1, 26);
  file.writeUInt16LE(24, 28);
  for (let index = 0; index < pixels.length; index += 3) {
    file[54 + index] = pixels[index + 2]!;
    file[55 + index] = pixels[index + 1]!;
    file[56 + index] = pixels[index]!;
  }
  return `data:image/bmp;base64,${file.toString('base64')}`;
};
