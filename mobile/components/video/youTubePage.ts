/** What the page and the app tell each other. */
export type PageMessage =
  | { type: 'ready' }
  | { type: 'time'; seconds: number }
  | { type: 'playing'; playing: boolean }
  | { type: 'error' };

/** Null for what is no message of the page. */
export function readPageMessage(text: string): PageMessage | null {
  try {
    const message = JSON.parse(text) as { type?: unknown; seconds?: unknown; playing?: unknown } | null;
    switch (message?.type) {
      case 'ready':
      case 'error':
        return { type: message.type };
      case 'time':
        return typeof message.seconds === 'number' && message.seconds >= 0
          ? { type: 'time', seconds: message.seconds }
          : null;
      case 'playing':
        return typeof message.playing === 'boolean' ? { type: 'playing', playing: message.playing } : null;
      default:
        return null;
    }
  } catch {
    return null;
  }
}

/**
 * A page around the video service's own player. The id was checked when the link was read, so it can't add code to the
 * page.
 */
export const buildYouTubeCueHtml = (videoId: string) => `<!doctype html>
<html><head><meta name="viewport" content="width=device-width, initial-scale=1">
<style>html,body,#player{margin:0;width:100%;height:100%;background:#000;overflow:hidden}</style></head>
<body><div id="player"></div><script>
  const tell = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message));
  let player;
  window.corvantaVideo = ({ playing, seconds }) => {
    if (!player) return;
    if (typeof seconds === 'number') player.seekTo(seconds, true);
    if (playing === true) player.playVideo();
    if (playing === false) player.pauseVideo();
  };
  window.onYouTubeIframeAPIReady = () => {
    const made = new YT.Player('player', {
      videoId: '${videoId}',
      playerVars: { playsinline: 1, rel: 0, modestbranding: 1 },
      events: {
        onReady: () => { player = made; tell({ type: 'ready' }); },
        onError: () => tell({ type: 'error' }),
        onStateChange: ({ data }) => {
          if (data === 1 || data === 2) tell({ type: 'playing', playing: data === 1 });
        },
      },
    });
  };
  let told = 0;
  setInterval(() => {
    const seconds = player ? player.getCurrentTime() : told;
    if (seconds !== told) tell({ type: 'time', seconds });
    told = seconds;
  }, 500);
</script><script src="https://www.youtube.com/iframe_api" onerror="tell({ type: 'error' })"></script></body></html>`;
