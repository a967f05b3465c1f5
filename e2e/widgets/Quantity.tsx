import { QuantitySelect } from '@/ui/quantity/QuantitySelect';
import { RoomSelection } from '@/ui/quantity/RoomSelection';
import { Row } from './Row';

const tickets = { one: 'Ticket', other: 'Tickets' };

export const Quantity = () => (
  <>
    <Row title="From 2 to 6; in pairs; sold out">
      <QuantitySelect id="adult" {...tickets} minSelectable={2} maxSelectable={6} />
      <QuantitySelect id="couple" {...tickets} countBy={2} />
      <QuantitySelect id="child" {...tickets} maxSelectable={0} />
    </Row>
    <RoomSelection />
  </>
);
