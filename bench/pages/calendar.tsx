import { Hosts } from '@/app/Hosts';
import { createAppStore } from '@/app/store';
import { storageLoaded } from '@/core/store/storageLoaded';
import { storeHolder } from '@/core/store/storeHolder';
import { registerApp } from '@/platform/appRegistry';
import { DatePickerManager } from '@/ui/dates/datePicker';

/** The calendar for a stay, over an empty screen. */
createAppStore();
void storageLoaded.then(() => {
  const { store } = storeHolder;
  if (!store) return;
  registerApp('Calendar', () => <Hosts store={store}>{null}</Hosts>);
  DatePickerManager.show({ productType: 'HOTEL' });
});
