import { QuantitySelect } from './QuantitySelect';

/** How many hotel rooms to search for. Every screen reads the count by this id. */
export const RoomSelection = () => (
  <QuantitySelect
    id="hotelSearchWidget"
    initialQty={1}
    maxSelectable={4}
    canNotBeZero
    one="Room"
    other="Rooms"
    i13nModel={{ category: 'Native_Hotel_Date_Widget', type: 'Search Room Number' }}
  />
);
