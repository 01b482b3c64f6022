jest.mock('react-native/Libraries/Core/Devtools/getDevServer', () => ({
  default: () => ({ url: 'http://192.168.1.5:8081/' }),
}));

test('while developing, a phone finds the server where its script came from', () => {
  const { appConfig } = jest.requireActual<typeof import('./appConfig')>('./appConfig.ts');
  expect(appConfig.apiUrl).toBe('http://192.168.1.5:8081/api');
});
