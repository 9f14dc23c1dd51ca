import { isMobileNumber, withoutCountryCode } from '@/common/contacts/mobileNumber';
import { parseTime } from '@/utils/parseTime';
import { REQUIRED } from '../../foundation/model/forms';

export interface CallChannel {
  id: string;
  channelName: string;
  logo: string | null;
  /** "number" for channels that are reached by phone. */
  contactDescription: string | null;
}

interface Preference<Limit> {
  label: string;
  description: string;
  value: number;
  pickerData: { index: number; min: Limit; max: Limit };
}

function preference<Limit>(
  index: number,
  label: string,
  description: string,
  min: Limit,
  max: Limit,
): Preference<Limit> {
  return { label, description, value: index, pickerData: { index, min, max } };
}

/** Sunday is 1 and Saturday 7. */
export const DAYS = [
  preference(0, 'Weekday', 'Monday - Friday', 2, 6),
  preference(1, 'Weekend', 'Saturday - Sunday', 1, 7),
] as const;

export const TIMES = [
  preference(0, 'Morning', '08:00 AM - 12:00 PM', '08:00', '12:00'),
  preference(1, 'Afternoon', '01:00 PM - 5:00 PM', '13:00', '17:00'),
] as const;

export interface Schedule {
  selectedDay: Preference<number>;
  selectedTime: Preference<string>;
}

export const FIRST_SCHEDULE: Schedule = { selectedDay: DAYS[0], selectedTime: TIMES[0] };

export interface VideoCall extends Schedule {
  videoCallContactDetails: string;
  callChannelId: string;
  callChannel: string;
  preferredVcsDayMin: number | '';
  preferredVcsDayMax: number | '';
  preferredVcsTimeMin: string;
  preferredVcsTimeMax: string;
}

export const NO_VIDEO_CALL: VideoCall = {
  videoCallContactDetails: '',
  callChannelId: '',
  callChannel: '',
  preferredVcsDayMin: '',
  preferredVcsDayMax: '',
  preferredVcsTimeMin: '',
  preferredVcsTimeMax: '',
  ...FIRST_SCHEDULE,
};

/** Names the kind of contact that a channel needs. */
export function modifyPlaceholderAccordingToChannel(channelName: string): string {
  if (channelName === 'Skype') return 'Skype ID';
  return channelName === 'Messenger' ? 'Messenger link' : `${channelName} number`;
}

/** These channels need the number with its country code. For a phone call it is sent as typed. */
const takesCountryCode = (channelName: string) => ['Viber', 'Whats App', 'Telegram'].includes(channelName);
const wantsMobileNumber = (channelName: string) => channelName === 'Phone Call' || takesCountryCode(channelName);

/** How a form expects a mobile number, and its messages for a wrong contact. */
export interface ContactRules {
  isWhole: (contact: string) => boolean;
  missing: (channelName: string) => string;
  wrong: string;
}

/** For a field that shows "+63" and takes the ten digits after it. */
export const AFTER_COUNTRY_CODE: ContactRules = {
  isWhole: isMobileNumber,
  missing: () => REQUIRED,
  wrong: 'Mobile number must be valid',
};

export function contactError(channelName: string, contact: string, rules: ContactRules): string {
  if (contact === '') return rules.missing(channelName);
  return wantsMobileNumber(channelName) && !rules.isWhole(contact) ? rules.wrong : '';
}

/** The contact as it was typed, for somebody who comes back to the form. */
export function typedContact({ callChannel, videoCallContactDetails }: VideoCall): string {
  return takesCountryCode(callChannel) ? withoutCountryCode(videoCallContactDetails) : videoCallContactDetails;
}

export type ChosenChannel = Pick<CallChannel, 'id' | 'channelName'>;

export function requestedCall(
  { id, channelName }: ChosenChannel,
  contact: string,
  schedule: Schedule,
): Partial<VideoCall> {
  const [day, time] = [schedule.selectedDay.pickerData, schedule.selectedTime.pickerData];
  return {
    videoCallContactDetails: takesCountryCode(channelName) ? contact.replace(/^0?/, '+63') : contact,
    callChannelId: id,
    callChannel: channelName,
    preferredVcsDayMin: day.min,
    preferredVcsDayMax: day.max,
    preferredVcsTimeMin: time.min,
    preferredVcsTimeMax: time.max,
  };
}

export function videoCallInput(call: VideoCall) {
  return {
    videoCallContactDetails: call.videoCallContactDetails,
    callChannelId: call.callChannelId,
    preferredVcsDayMin: Number(call.preferredVcsDayMin),
    preferredVcsDayMax: Number(call.preferredVcsDayMax),
    preferredVcsTimeMin: call.preferredVcsTimeMin,
    preferredVcsTimeMax: call.preferredVcsTimeMax,
  };
}

export interface SentCall {
  preferredVcsDayMin: number | null;
  preferredVcsDayMax: number | null;
  preferredVcsTimeMin: string | null;
  preferredVcsTimeMax: string | null;
  videoCallContactDetails: string | null;
  callChannel: { channelName: string } | null;
}

/** Label and text of the three lines that tell what was asked for. */
export function scheduleLines(call: SentCall): [label: string, text: string][] {
  const day = DAYS.find(
    ({ pickerData }) => pickerData.min === call.preferredVcsDayMin && pickerData.max === call.preferredVcsDayMax,
  );
  const clock = (time: string | null) => (time ? parseTime(time).format('hh:mm A') : '');
  return [
    [call.callChannel?.channelName ?? '', call.videoCallContactDetails ?? ''],
    [day?.label ?? '', day?.description.replace(' - ', '-') ?? ''],
    ['Time', `${clock(call.preferredVcsTimeMin)} - ${clock(call.preferredVcsTimeMax)}`],
  ];
}

export const SCHEDULE_SUBMITTED =
  'Your schedule has been submitted. Kindly wait for our representative to call on the schedule provided.';
