/** Reference tables of the air searches, by the name that asks for them. */
export const referenceData: Readonly<Record<string, readonly { id: string; name: string; city?: string }[]>> = {
  Airports: [
    { id: 'ADZ', name: 'Ardenza International', city: 'Ardenza' },
    { id: 'SEA', name: 'Seattle-Tacoma International', city: 'Seattle' },
    { id: 'SFO', name: 'San Francisco International', city: 'San Francisco' },
    { id: 'SAN', name: 'San Diego International', city: 'San Diego' },
    { id: 'DEN', name: 'Denver International', city: 'Denver' },
    { id: 'ORD', name: "O'Hare International", city: 'Chicago' },
    { id: 'JFK', name: 'John F. Kennedy International', city: 'New York' },
    { id: 'LHR', name: 'Heathrow', city: 'London' },
  ],
  Airlines: [
    { id: 'QX', name: 'Quillwing' },
    { id: 'HN', name: 'Highnoon Air' },
  ],
  Aircraft: [
    { id: '320', name: 'Airbus A320' },
    { id: '738', name: 'Boeing 737-800' },
  ],
};

/** Flights of the sample package: minutes after the start of the first and of the last day. */
export const flights = {
  out: [
    { airline: 'QX', number: '418', from: 'SEA', to: 'SFO', leaves: 420, minutes: 125 },
    { airline: 'QX', number: '77', from: 'SFO', to: 'ADZ', leaves: 615, minutes: 95 },
  ],
  back: [{ airline: 'HN', number: '902', from: 'ADZ', to: 'SEA', leaves: 1095, minutes: 160 }],
};

export const limousinePlaces: readonly string[] = ['Ardenza International', 'Grand Avenue', 'Convention Hall'];
