import { toFoodSnapshot } from '@corvanta/shared/src/food/nutrition/toFoodSnapshot';
import { expect, test } from 'vitest';
import { findOwnFood } from './findOwnFood';
import { storeCustomFood } from './storeCustomFood';

test('a food that was described for a barcode is found by it on the device, however the code is read', async () => {
  const cookies = toFoodSnapshot({ customFoodId: 'cookies', name: 'Oat cookies', gtin: '081100000015' });
  await storeCustomFood(cookies);
  expect(await findOwnFood('0081100000015')).toMatchObject({ customFoodId: 'cookies', name: 'Oat cookies' });
  expect(await findOwnFood('81100000016')).toBeNull();
});
