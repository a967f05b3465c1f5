import { buildConfig } from '@/platform/buildConfig';

const { origin, controls } = sandbox;

test('the app is told where the sandbox listens before its modules load', () => {
  expect(buildConfig.SANDBOX_ORIGIN).toBe(origin);
});

test('says what no service answers, and keeps it in the log', async () => {
  const response = await fetch(`${origin}/api.example.com/v1/requestNothing`, { method: 'POST', body: '{}' });
  expect(response.status).toBe(404);
  expect(controls.requests('requestNothing')).toMatchObject([{ host: 'api.example.com', problem: expect.any(String) }]);
});
