export type DatePickerProps = {
  dateValue?: Date;
  modalVisible: boolean;
  toggleModal: () => void;
  /** Called with each date that the user scrolls to. */
  onChange: (date: Date) => void;
  onDone: () => void;
};

export const EARLIEST_SELECTABLE_DATE = new Date(1930, 0, 1);
