import { shrinkFile } from './browserPictures';
import type { ChoosePicture } from './pictures';

export const choosePicture: ChoosePicture = (quality) =>
  new Promise((resolve, reject) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.oncancel = () => resolve(null);
    input.onchange = () => {
      const file = input.files?.[0];
      if (file) shrinkFile(file, quality).then(resolve, reject);
      else resolve(null);
    };
    input.click();
  });
