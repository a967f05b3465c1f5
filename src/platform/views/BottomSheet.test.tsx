import { act, render, waitFor } from '@testing-library/react-native';
import { createRef, useEffect } from 'react';
import { BottomSheet, type BottomSheetHandle } from './BottomSheet';

let mounted = 0;

/** Comes up only when it is mounted for the second time. */
const MockSheet = ({ onChange }: { onChange: (place: number) => void }) => {
  useEffect(() => {
    mounted += 1;
    if (mounted > 1) onChange(0);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once, when it is mounted
  }, []);
  return null;
};

jest.mock('@gorhom/bottom-sheet', () => ({
  __esModule: true,
  get default() {
    return MockSheet;
  },
}));

test('a sheet comes up also when the library has lost its opening', async () => {
  const sheet = createRef<BottomSheetHandle>();
  const opened = jest.fn();
  render(<BottomSheet ref={sheet} onOpened={opened} />);
  act(() => sheet.current?.open());
  await waitFor(() => expect(opened).toHaveBeenCalledTimes(1));
});
