import { path } from './path';

test('each value is one segment of the path', () => {
  expect(path`/users/me/sessions/${'a/b?c#d e%2F'}/days/${7}`).toBe(
    '/users/me/sessions/a%2Fb%3Fc%23d%20e%252F/days/7',
  );
  expect(path`/gyms/${'...'}`).toBe('/gyms/...');
});

test.each(['', '.', '..'])('"%s" would reach another request', (value) => {
  expect(() => path`/users/me/sessions/${value}`).toThrow();
});
