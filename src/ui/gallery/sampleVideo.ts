const WIDTH = 320;
const HEIGHT = 180;
const SECONDS = 6;

const drawFrame = (canvas: CanvasRenderingContext2D, second: number) => {
  canvas.fillStyle = '#132b4b';
  canvas.fillRect(0, 0, WIDTH, HEIGHT);
  canvas.fillStyle = '#70d4a8';
  canvas.fillRect(0, HEIGHT - 8, (second / SECONDS) * WIDTH, 8);
  canvas.beginPath();
  canvas.arc(WIDTH / 2, HEIGHT / 2 - 40 * Math.sin(second * Math.PI), 24, 0, 2 * Math.PI);
  canvas.fill();
  canvas.font = '24px sans-serif';
  canvas.fillText(String(Math.floor(second)), 16, 36);
};

/** Films a bouncing ball for a few seconds and gives its address: the gallery has no network to fetch one from. */
export const recordSampleVideo = async () => {
  const canvas = document.createElement('canvas');
  canvas.width = WIDTH;
  canvas.height = HEIGHT;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('This browser draws no canvas');
  drawFrame(context, 0);

  const recorder = new MediaRecorder(canvas.captureStream(30));
  const pieces: Blob[] = [];
  recorder.ondataavailable = ({ data }) => pieces.push(data);
  const stopped = new Promise((resolve) => {
    recorder.onstop = resolve;
  });
  recorder.start();
  const startedAt = performance.now();
  const filming = setInterval(() => {
    const second = (performance.now() - startedAt) / 1000;
    drawFrame(context, Math.min(second, SECONDS));
    if (second >= SECONDS) recorder.stop();
  }, 33);
  await stopped;
  clearInterval(filming);
  return URL.createObjectURL(new Blob(pieces, { type: recorder.mimeType }));
};

export const SAMPLE_VIDEO_SECONDS = SECONDS;
