import {asyncDelay, limitedTimeExec} from './timing';

const answer = {data: 'here', status: 200};

test.each([
  ['in time', 0, 'here'],
  ['too late', 60, null],
])('an operation that ends %s', async (_, duration, result) => {
  const callback = () => asyncDelay(duration).then(() => answer);
  expect(await limitedTimeExec({valueKey: 'data', timeout: 30, callback})).toBe(result);
});

test('a failure and an empty result give null at once', async () => {
  expect(
    await limitedTimeExec({valueKey: 'data', callback: () => Promise.reject<typeof answer>(new Error())}),
  ).toBeNull();
  expect(
    await limitedTimeExec<typeof answer, 'data'>({valueKey: 'data', callback: async () => null}),
  ).toBeNull();
});
