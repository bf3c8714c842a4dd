import { expect, test } from './journey';
import { signIn } from './signIn';

test('Home can be tried again when the service was down', async ({ page, world, expectedErrors }) => {
  expectedErrors.push(/503/);
  await world.setFaults({ operation: 'User', status: 503 });
  await page.goto('/');
  await signIn(page);
  await expect(page.getByText('An error has occurred')).toBeVisible();

  await world.setFaults();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('Hello, Maya')).toBeVisible();
});
