import { type ComponentType, memo, useEffect, useRef } from 'react';
import { useSelector, useStore } from '@/core/store/hooks';
import { toggleNativeRefreshSel } from '@/core/uiSlices/nativeToggle.selectors';
import { toggle } from '@/core/uiSlices/simpleToggle.actions';
import { STATUS } from '@/shop/connection/connection.constants';
import { connectionStatus } from '@/shop/connection/connection.selectors';
import { showError, showSuccess } from '@/ui/overlays/showOutcome';

interface ConnectionProps {
  status: string;
  /** Whether results were to be searched for again when the status last changed. */
  nativeRefresh: boolean;
  toggle: (selector: typeof toggleNativeRefreshSel) => void;
}

/**
 * Tells the shopper when the phone loses its network and when it is back; then the results on screen are searched for
 * again. What it is wrapped around is rendered anew for a new status only.
 */
export const ConnectionHandler = <P extends object>(Component: ComponentType<P & ConnectionProps>) =>
  memo(function WithConnection(props: P) {
    const { dispatch, getState } = useStore();
    const status = useSelector(connectionStatus);
    const lastStatus = useRef(status);

    useEffect(() => {
      const before = lastStatus.current;
      lastStatus.current = status;
      if (status === before) return;
      if (status === STATUS.NOT_CONNECTED) {
        showError('Not connected, please connect to a network.');
      }
      if (status !== STATUS.CONNECTED || before === STATUS.UNKNOWN) return;
      if (!toggleNativeRefreshSel(getState())) dispatch(toggle(toggleNativeRefreshSel));
      showSuccess('Connected');
    }, [status, getState, dispatch]);

    return (
      <Component
        {...props}
        status={status}
        nativeRefresh={toggleNativeRefreshSel(getState()) ?? false}
        toggle={(selector) => void dispatch(toggle(selector))}
      />
    );
  });
