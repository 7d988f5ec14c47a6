export type DatePickerProps = {
  dateValue?: Date;
  modalVisible: boolean;
  toggleModal: () => void;
  /** Gets each date that the user turns to. */
  onChange: (date: Date) => void;
  onDone: () => void;
};

export const EARLIEST = new Date(1930, 0, 1);
