import { crashReports } from '@/platform/crashReports';

import { safeEncodedParse } from './safeEncodedParse';

test('removes the asset token from the error report about an invalid content card', () => {
  const report = jest.spyOn(crashReports, 'captureException').mockReturnValue();
  const card = JSON.stringify({ title: 'Rain', asset_token: 'secret=1&until=2', slug: '/tools/rain' });
  const encoded = card.replaceAll('"', '&quot;');
  expect(safeEncodedParse(encoded)).toMatchObject({ title: 'Rain', asset_token: 'secret=1&until=2' });

  expect(safeEncodedParse(encoded.slice(0, -1))).toBeNull();
  expect(safeEncodedParse(encoded.slice(0, 69))).toBeNull();
  expect(report.mock.calls.map(([error]) => String(error))).toEqual([
    'Error: Failed to parse data: {"title":"Rain","asset_token":"","slug":"/tools/rain"',
    'Error: Failed to parse data: {"title":"Rain","asset_token":"',
  ]);
});
