import { afterEach, expect, it } from 'vitest';
import { app } from '../App';
import { useHost } from '../host/Host';
import { captureToFile } from './capture';

const area = { x: 0, y: 0, width: 10, height: 10 };

// `app` is shared by the whole module, so the fake renderer must not outlive its test.
afterEach(() => {
  app.renderer = null;
});

it.each([
  ['saves', () => 'tmp/1.jpg', 'tmp/1.jpg'],
  [
    'has no room for',
    () => {
      throw new Error('the storage is full');
    },
    null,
  ],
])('answers also when the host %s the picture', (_, toTempFilePathSync, address) => {
  const canvas = { getContext: () => ({ drawImage() {} }), toTempFilePathSync };
  const back = useHost({ createCanvas: () => canvas as never, saveTemporary: undefined });
  app.renderer = { extract: { canvas() {} }, background: { color: 0 } } as never;
  const answers: unknown[] = [];
  captureToFile(area, (file) => answers.push(file));
  back();
  expect(answers).toEqual([address]);
});
