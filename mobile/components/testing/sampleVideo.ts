/** Films a second of a moving square, and gives the film's address. */
export async function filmSample(): Promise<string> {
  const canvas = document.createElement('canvas');
  canvas.width = 320;
  canvas.height = 180;
  const recorder = new MediaRecorder(canvas.captureStream(30));
  const chunks: Blob[] = [];
  recorder.ondataavailable = ({ data }) => chunks.push(data);
  const stopped = new Promise((resolve) => {
    recorder.onstop = resolve;
  });
  recorder.start();
  const painter = setInterval(() => {
    const context = canvas.getContext('2d');
    if (!context) return;
    context.fillStyle = '#35506b';
    context.fillRect(0, 0, 320, 180);
    context.fillStyle = '#f4e3b5';
    context.fillRect((performance.now() / 4) % 280, 70, 40, 40);
  }, 33);
  await new Promise((resolve) => setTimeout(resolve, 1000));
  clearInterval(painter);
  recorder.stop();
  await stopped;
  return URL.createObjectURL(new Blob(chunks, { type: 'video/webm' }));
}
