import type { ComponentType } from 'react';
import { Badges } from './Badges';
import { Bars } from './Bars';
import { Buttons } from './Buttons';
import { Cards } from './Cards';
import { Dates } from './Dates';
import { Fields } from './Fields';
import { Filters } from './Filters';
import { Grounds } from './Grounds';
import { Headers } from './Headers';
import { Icons } from './Icons';
import { Layouts } from './Layouts';
import { Overlays } from './Overlays';
import { PaymentForm } from './PaymentForm';
import { Pictures } from './Pictures';
import { Quantity } from './Quantity';
import { Reviews } from './Reviews';
import { SeatMap } from './SeatMap';
import { Tickets } from './Tickets';
import { Waiting } from './Waiting';
import { Wizard } from './Wizard';
import { Words } from './Words';

/** Each is shown on a page of its own, and pictured in both themes by the journey "widgets". */
export const sections: Readonly<Record<string, ComponentType>> = {
  Buttons,
  Bars,
  Header: Headers,
  Layouts,
  Words,
  Grounds,
  Icons,
  Pictures,
  Cards,
  Badges,
  Reviews,
  Filters,
  Waiting,
  Fields,
  Form: PaymentForm,
  Quantity,
  Dates,
  Tickets,
  'Seat map': SeatMap,
  Overlays,
  Wizard,
};
