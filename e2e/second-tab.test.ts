import { test } from './harness.ts';

test('a second tab says that the records are in use, and takes over when the first is closed', async ({
  app,
  phone,
  server,
}) => {
  await app.getByRole('link', { name: 'Create an account' }).waitFor();
  const second = await phone.newPage();
  await second.goto(server.url);
  const message = second.getByText('Corvanta is open in another tab');
  await message.waitFor();
  await app.close();
  await second.getByRole('button', { name: 'Try again' }).click();
  await message.waitFor({ state: 'hidden' });
});
