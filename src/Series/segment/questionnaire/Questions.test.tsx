import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { defaultTheme, ThemeProvider } from '@/design/theme';
import { translationsReady } from '@/localisation';

import { Questions } from './Questions';

const scale = { minimumValue: 'Never', maximumValue: 'Always' };
const questions = ['I sleep well.', 'I laugh.'].map((questionText, index) => ({ id: `${index}`, questionText, scale }));

test('lets the user change a questionnaire answer until the next question appears', async () => {
  await translationsReady;
  jest.useFakeTimers();
  const finish = jest.fn();
  render(
    <ThemeProvider theme={defaultTheme}>
      <Questions givenAnswers={[]} header={null} onFinish={finish} questions={questions} totalQuestions={2} />
    </ThemeProvider>,
  );
  const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

  choose('2');
  choose('5');
  expect(screen.getByRole('radio', { name: '2' })).toBeChecked();
  wait(400);
  choose('1, Never');
  wait(400);
  expect(screen.getByText('I sleep well.')).toBeVisible();
  wait(100);
  expect(screen.getByText('I laugh.')).toBeVisible();

  choose('6, Always');
  // If the user goes back during the delay, the questionnaire must not finish.
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  wait(500);
  expect(screen.getByRole('radio', { name: '1, Never' })).toBeChecked();
  choose('3');
  wait(500);
  choose('6, Always');
  wait(500);
  expect(finish.mock.calls).toEqual([
    [
      [
        { seriesQuestionId: '0', answer: 2 },
        { seriesQuestionId: '1', answer: 5 },
      ],
    ],
  ]);
});
