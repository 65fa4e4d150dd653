import { expect, test, vi } from 'vitest';
import {
  cancelRender,
  createRenderOp,
  isLiveRender,
  runVideoRender,
  type VideoRenderSteps,
} from './runVideoRender';
import { isVaviVideoExportCancelled, type VaviVideoRequest } from './videoExport';

type Step = 'settle below' | 'snapshot 1' | 'settle above' | 'snapshot 2' | 'export';

/** Runs a render of which one step fails, or during which somebody gives it up. */
async function render({ failAt, cancelAt }: { failAt?: Step; cancelAt?: Step } = {}) {
  const op = createRenderOp();
  const log: string[] = [];
  let snapshots = 0;
  const step = async (name: Step) => {
    log.push(name);
    if (name === cancelAt) cancelRender(op);
    if (name === failAt) throw new Error(name);
  };
  const steps: VideoRenderSteps = {
    isLive: () => isLiveRender(op, op),
    settle: (phase) => step(`settle ${phase}`),
    snapshot: async () => {
      snapshots += 1;
      await step(`snapshot ${snapshots}` as Step);
      return `picture ${snapshots}`;
    },
    endCapture: () => log.push('whole card'),
    buildRequest: (pictures) => pictures as unknown as VaviVideoRequest,
    startExport: (_request, onProgress) => {
      onProgress(0.5);
      return { result: step('export').then(() => ({ uri: 'film' })), cancel: () => {} };
    },
    setProgress: (share) => log.push(`progress ${share}`),
    deleteFile: (uri) => uri && log.push(`delete ${uri}`),
    reportFailure: vi.fn<(failure: unknown) => void>((failure) =>
      log.push(`report ${(failure as Error).message}`),
    ),
  };
  return { film: await runVideoRender(op, steps), log };
}

const START = ['progress 0', 'settle below'];

test('a film is made of two pictures, which are gone afterwards', async () => {
  expect(await render()).toEqual({
    film: 'film',
    log: [
      ...START,
      'snapshot 1',
      'settle above',
      'snapshot 2',
      'whole card',
      'progress 0.5',
      'export',
      'delete picture 1',
      'delete picture 2',
      'whole card',
      'progress null',
    ],
  });
});

test.each<[string, Parameters<typeof render>[0], string[]]>([
  [
    'given up before its second picture',
    { cancelAt: 'settle above' },
    ['snapshot 1', 'settle above', 'delete picture 1'],
  ],
  [
    'given up while it is encoded',
    { cancelAt: 'export' },
    [
      'snapshot 1',
      'settle above',
      'snapshot 2',
      'whole card',
      'progress 0.5',
      'export',
      'delete film',
      'delete picture 1',
      'delete picture 2',
    ],
  ],
  ['failed', { failAt: 'snapshot 1' }, ['snapshot 1', 'report snapshot 1', 'whole card', 'progress null']],
])('a film that was %s leaves nothing behind', async (_case, trouble, log) => {
  expect(await render(trouble)).toEqual({ film: null, log: [...START, ...log] });
});

test('an older render is dead once a newer one runs', () => {
  const [older, newer] = [createRenderOp(), createRenderOp()];
  expect([isLiveRender(newer, older), isLiveRender(newer, newer), isLiveRender(null, newer)]).toEqual([
    false,
    true,
    false,
  ]);
  expect(isVaviVideoExportCancelled(new Error('other'))).toBe(false);
});
